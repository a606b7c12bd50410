using Morvane.Engine;

namespace QProject;

public sealed partial class QSystem
{
    /// <summary>The player's first daily gift ever came in this run: the quests that were handed out with it stay.</summary>
    [Runtime] public bool isFirstDailyQuest;
}
