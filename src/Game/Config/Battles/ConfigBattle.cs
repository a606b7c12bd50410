namespace QProject;

/// <summary>The battles of one mode of the game.</summary>
public sealed partial class ConfigBattle() : BattleTable("ConfigBattle", "Thieu config", isOpenEnded: true);
