namespace QProject;

/// <summary>The missions on the map.</summary>
public sealed class CampaignMode : BattleMode
{
    protected override MissionType Type => MissionType.Normal;

    public override bool IsCampaign => true;

    public override BattleConfig? Battle(int number) => Game.GetCachedBattle(number);

    public override void OnEntered() => Game.IncreaseTrackingTotalMainMissionPlayedCounter(1);

    public override void AdvanceProgress(BattleConfig battle)
    {
        Game.RemoveMission(Game.curMissionSelect);
        Game.countLose = 0;
    }

    /// <summary>Counts defeats in a row, which make the map offer easier missions.</summary>
    public override void OnFailed(TrackingManager.BattleResult result) => Game.countLose += result == TrackingManager.BattleResult.LOST ? 1 : 0;

    public override bool ShouldOfferVideo(bool isWon) => true;
}
