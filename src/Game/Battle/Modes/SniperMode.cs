namespace QProject;

/// <summary>A lent rifle, and bystanders who must not be hit.</summary>
public sealed class SniperMode : BattleMode
{
    const int Rifle = (int)GunInfos.GUNID.Sniper_AWM, Bullets = 40, LastMission = 10;

    protected override MissionType Type => MissionType.Sniper;

    public override BattleConfig? Battle(int number) => Tables.configBattleSniper.GetConfigByID(Record.CurMissionSniper);

    public override void Select(int number) => Record.CurMissionSniper = number;

    public override void ShowInfo(ControlMission window, int marker) => window.ShowMissionSniperInfo();

    public override bool HasCutScene => false;

    public override ConfigMission GetWaves(BattleConfig battle) => Tables.configMissionSniper;

    public override bool IntroducesZombies => false;

    public override void SetUp(Gameplay battle)
    {
        battle.InitVictimData(battle.currMission.battleInfoID);
        base.SetUp(battle);
    }

    public override string? GetWaveAnnouncement(int wave) =>
        wave == 0 && Gameplay.instance.GetCurChallenge() is { failedCondition: ChallengeFailedCondtion.ZombieEscape } goal
            ? GoalTexts.DescribeAllowedEscapes(goal)
            : null;

    public override UpgradeWeaponRecord? GetGun(int slot)
    {
        Record.ammoInventory.TryAdd(Rifle, Bullets);
        return QSystem.GetGunRow(Rifle, level: 1);
    }

    public override bool HasOneGun => true;

    public override int? GetRevivesLeft(Gameplay battle) => 0;

    protected override int Title => TextId.SniperMission;

    public override string GetCaption(BattleConfig battle) => QUtil.ParseString(Title, battle.battleInfoID);

    /// <summary>After the last mission, which stays selected, players may be asked for feedback.</summary>
    public override void AdvanceProgress(BattleConfig battle)
    {
        if (Record.CurMissionSniper < LastMission)
            Record.CurMissionSniper++;
        else if (GuiFeedBackSniper.IsShowFeedBackSniper())
            Screens.feedBackSniper.Show();
    }
}
