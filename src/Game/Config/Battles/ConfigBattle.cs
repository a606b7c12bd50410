using Morvane.Engine;

namespace QProject;

/// <summary>The battles of one mode of the game.</summary>
public sealed class ConfigBattle() : BattleTable("ConfigBattle", "Thieu config", isOpenEnded: true)
{
    /// <summary>The number of any battle.</summary>
    public int GetRandBattle() => records[RandomSource.Engine.Next(0, count)].battleInfoID;
}
