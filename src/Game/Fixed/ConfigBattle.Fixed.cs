using Morvane.Engine;

namespace QProject;

public sealed partial class ConfigBattle
{
    /// <summary>Returns the number of a random battle.</summary>
    public int GetRandBattle() => records[RandomSource.Engine.Next(0, count)].battleInfoID;
}
