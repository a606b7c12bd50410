namespace QProject;

/// <summary>A battle with a lent gun, to make the player want it.</summary>
public sealed class LentGunMode : BattleMode
{
    protected override MissionType Type => MissionType.Trial;

    public override BattleConfig? Battle(int number) => Tables.configGunTrainBattle.GetConfigByID(Record.MissionTrialId);

    public override void Select(int number) => Record.MissionTrialId = number;

    public override void ShowInfo(ControlMission window, int marker) => window.ShowGunTrialMissionInfo();

    public override void OnEntered() => GunTrainManager.instance.LendSkin();

    public override ConfigLoadingTipRecord? GetLoadingTip(ConfigLoadingTip tips) => tips.GetRecordForGunTrial();

    public override UpgradeWeaponRecord? GetGun(int slot) => Battle(0) is { } trial ? Game.GetCurEquipedGunTrial(slot, trial.suggestGun) : null;

    public override bool HasOneGun => true;

    public override bool LendsBullets => true;

    public override bool HasFreeBullets => true;

    public override void LoadGun(GunController gun) => gun.LendBullets(gun.clipSize, gun.clipSize);

    protected override int Title => TextId.GunTrial;

    /// <summary>
    /// Offers the gun on the map. If a developer has chosen this battle, the player's own trial is selected again.
    /// </summary>
    public override void AdvanceProgress(BattleConfig battle)
    {
        bool isStarterSkin = Record.GunTrialSkin > 0 && battle.suggestGun == GunTrainManager.TrialGunIDOnStarterPack;
        Game.ShowStarterPackOffer |= isStarterSkin;
        Game.SaleOffTrialGunId = isStarterSkin ? 0 : battle.suggestGun;
        (Record.MissionTrialId, Record.GunTrialSkin, Game.BackupTrialMissionId) = (Game.BackupTrialMissionId, 0, 0);
    }
}
