using Morvane.Engine;

namespace QProject;

/// <summary>A rank of the ladder, with its name.</summary>
public sealed class EventRankItem : EventRankRow
{
    /// <summary>The most precious ranks have a colour, the next ones another.</summary>
    const int LastOfBest = 3, LastOfGood = 6;

    public Label lbRankName, lbItemRequired;

    StPatrickEvent screen;
    ConfigLazyEvent2ItemRequiredRecord rank;

    static LazyEventController Rules => QSystem.instance.lazyEventController!;

    protected override bool IsClaimed => Rules.IsClaimRewardRank(rank.RandId);

    public override bool IsClaimable => Rules.isReachButNotClaim(rank.RandId);

    public void SetData(ConfigLazyEvent2ItemRequiredRecord rank, StPatrickEvent screen)
    {
        (this.rank, this.screen) = (rank, screen);
        lbRankName.Text = rank.RandName;
        lbRankName.Color = rank.RandId <= LastOfBest ? Ink.Rage : rank.RandId <= LastOfGood ? Ink.Gold : Ink.Bone;
        lbItemRequired.Text = SavedText.Of(rank.ItemRequired);
        SetPrizes([.. Rules.GetRewardRank(rank.RandId).Select(static reward => new EventReward(reward.RewardId, reward.Number))],
            screen.goSkinDetail, screen.glovedetail);
    }

    [Message]
    public void OnClaimClick()
    {
        if (!IsClaimable)
        {
            GotoStoreForToken();
            return;
        }
        Rules.SetClaimRewardRank(rank.RandId);
        Rules.GiveRewardEvent(Rules.GetRewardRank(rank.RandId), rank.RandId);
        AppsflyerEventTracking.TrackEventClaimEvent(EventStatics.currentEventCodeName, rank.RandId);
        screen.ShowTop3Rank();
        screen.CheckRollToReward();
    }
}
