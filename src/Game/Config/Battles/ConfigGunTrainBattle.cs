namespace QProject;

/// <summary>The battles in which a lent gun is tried.</summary>
public sealed class ConfigGunTrainBattle() : BattleTable("ConfigGunTrainBattle", "Missing config", isOpenEnded: false);
