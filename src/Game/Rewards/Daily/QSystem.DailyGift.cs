using Morvane.Engine;

namespace QProject;

public sealed partial class QSystem
{
    /// <summary>
    /// Whether the player's first daily gift came in this run of the game. The quests that came with it are then kept.
    /// </summary>
    [Runtime] public bool isFirstDailyQuest;
}
