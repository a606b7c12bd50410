using Morvane.Engine;

namespace QProject;

// Callers outside the game rely on these names.
public sealed partial class ConfigBattle
{
    /// <summary>The number of any battle.</summary>
    public int GetRandBattle() => records[RandomSource.Engine.Next(0, count)].battleInfoID;
}
