namespace QProject;

/// <summary>Crossbow mini game: many kinds of targets, unlimited arrows.</summary>
public sealed class TargetMode : CrossbowMode
{
    protected override MissionType Type => MissionType.CrossbowEventTrialTarget;

    protected override MiniEventGameplay Gameplay => MiniEventGameplay.ShotTarget;

    public override (int Name, int Rules) Texts => (TextId.TargetPractice, TextId.TargetPracticeDescription);

    public override ConfigBattle Battles => Tables.configBattleCrossbowTrialTarget;

    public override void Start(int battle) => EventGunTrial.StartTrialTarget(battle);

    public override ConfigCrossbowMission? Targets => Tables.configMissionCrossbowTrialTarget;

    public override bool HasGoal => false;

    public override bool HasFreeBullets => true;

    public override bool HasBattleReward => false;

    public override void ApplyResult() { }

    public override void ShowResult(ControlResult resultScreen) => resultScreen.ShowCrossbowResult();
}
