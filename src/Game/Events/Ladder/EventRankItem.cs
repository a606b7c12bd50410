using Morvane.Engine;

namespace QProject;

/// <summary>A rank of the ladder, with its name.</summary>
public sealed class EventRankItem : EventRankRow
{
    /// <summary>Last rank of the best group, and of the second one. Each group has its own colour.</summary>
    const int LastOfBest = 3, LastOfGood = 6;

    public Label lbRankName, lbItemRequired;

    StPatrickEvent screen;
    ConfigLazyEvent2ItemRequiredRecord RankRecord;
    List<ConfigLazyEvent2RewardsRecord> RankReward = [];

    protected override bool IsClaimed => LiveEvents.IsClaimRewardRank(RankRecord.RandId);

    public override bool IsClaimable => LiveEvents.isReachButNotClaim(RankRecord.RandId);

    public void SetData(ConfigLazyEvent2ItemRequiredRecord rank, StPatrickEvent screen)
    {
        (RankRecord, RankReward, this.screen) = (rank, LiveEvents.GetRewardRank(rank.RandId), screen);
        lbRankName.Text = rank.RandName;
        lbRankName.Color = rank.RandId <= LastOfBest ? Palette.Rage : rank.RandId <= LastOfGood ? Palette.Gold : Palette.Bone;
        lbItemRequired.Text = QUtil.GetStringFormatNum(rank.ItemRequired);
        SetPrizes([.. RankReward.Select(static reward => new EventReward(reward.RewardId, reward.Number))],
            screen.goSkinDetail, screen.glovedetail);
    }

    [Message]
    public void OnClaimClick()
    {
        if (!IsClaimable)
            return;
        LiveEvents.SetClaimRewardRank(RankRecord.RandId);
        LiveEvents.GiveRewardEvent(RankReward, RankRecord.RandId);
        AppsflyerEventTracking.TrackEventClaimEvent(EventStatics.currentEventCodeName, RankRecord.RandId);
        screen.UpdateTop3Rank();
        screen.CheckRollToReward();
    }
}
