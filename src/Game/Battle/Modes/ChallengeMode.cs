namespace QProject;

/// <summary>A hard goal with one of the player's guns. The prize is pieces of a skin.</summary>
public sealed class ChallengeMode : BattleMode
{
    protected override MissionType Type => MissionType.Challenge;

    public override BattleConfig? Battle(int number) => Game.GetCurChallenge() is { } challenge
        ? Tables.configBattleChallengeMode.GetConfigByID(challenge.battleid)
        : null;

    /// <summary>
    /// Gives the player the gun that the challenge requires, with ammunition, and selects the skin that can be won.
    /// </summary>
    public override void Select(int number)
    {
        Game.curChallengeSelect = number;
        if (Game.GetCurChallenge() is not { } challenge)
            return;
        Record.inventory.TryAdd(challenge.gunid, 0);
        Game.AddBulletGun(challenge.gunid, GameDriver.Ammunition);
        Game.currentSkinRecord = Tables.configItemSkin.GetSkinRecords(Tables.configItem.GetConfigByID(challenge.gunid)!.picName).Values
            .FirstOrDefault(static skin => skin.inChallengeMode == 1);
    }

    public override bool HasCutScene => false;

    public override ConfigMission GetWaves(BattleConfig battle) => Tables.configMission;

    public override void SetUp(Gameplay battle)
    {
        battle.UseChallenge = battle.UsePhysicObjects = true;
        battle.ChallengeBiasHealth = Game.GetCurChallengeBiasHealth();
        battle.SetupChallengeChecker(challengeid: 0);
    }

    public override float GetHealthFactor(Gameplay battle) => base.GetHealthFactor(battle) + battle.ChallengeBiasHealth;

    /// <summary>Fuel tanks, and grenades with them, scale with the difficulty.</summary>
    public override int FuelDamage(Gameplay battle) => (int)(base.FuelDamage(battle) * GetHealthFactor(battle) / base.GetHealthFactor(battle));

    public override UpgradeWeaponRecord? GetGun(int slot) => Game.GetCurChallenge() is { } challenge
        ? Game.GetOwnedGunConfigById(challenge.gunid)
        : null;

    public override bool HasOneGun => true;

    protected override int Title => TextId.Challenge;

    public override bool HasGloveBonus => false;

    public override bool OffersReviveVideo => false;

    public override void AdvanceProgress(BattleConfig battle) => Game.EndChallenge(TrackingManager.BattleResult.WON);

    public override void OnFailed(TrackingManager.BattleResult result) => Game.EndChallenge(result);

    public override bool ShouldOfferVideo(bool isWon) => false;
}
