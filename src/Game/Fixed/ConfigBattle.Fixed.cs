using Morvane.Engine;

namespace QProject;

public sealed partial class ConfigBattle
{
    /// <summary>The number of any battle.</summary>
    public int GetRandBattle() => records[RandomSource.Engine.Next(0, count)].battleInfoID;
}
