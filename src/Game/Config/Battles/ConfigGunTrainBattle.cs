namespace QProject;

/// <summary>Battles of the gun trials, in which the player is lent a gun.</summary>
public sealed class ConfigGunTrainBattle() : BattleTable("ConfigGunTrainBattle", "Missing config", isOpenEnded: false);
