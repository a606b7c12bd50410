namespace QProject;

/// <summary>Crossbow mini game: few arrows, and bull's-eyes that score by ring.</summary>
public sealed class BullseyeMode : CrossbowMode
{
    protected override MissionType Type => MissionType.CrossbowEventTrialBullseye;

    protected override MiniEventGameplay Gameplay => MiniEventGameplay.ShotBullEye;

    public override (int Name, int Rules) Texts => (TextId.Bullseye, TextId.BullseyeDescription);

    public override ConfigBattle Battles => Tables.configBattleCrossbowTrialBullseye;

    public override void Start(int battle) => EventGunTrial.StartTrialBullseye(battle);

    protected override ref int SelectedBattle => ref Game.curBattleCrossbowTrial4;

    public override ConfigCrossbowMission? Targets => Tables.configMissionCrossbowTrialBullseye;

    public override bool HasGoal => false;

    public override bool HasLimitedArrows => true;

    public override void LoadGun(GunController gun)
    {
        gun.clipSize = 1;
        gun.LendBullets(magazine: 1, reserve: 0);
    }

    public override bool ShouldOfferVideo(bool isWon) => false;
}
