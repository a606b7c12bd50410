using Morvane.Engine;

namespace QProject;

// Opens crates. The price is paid and the rewards are drawn at once. When the progress bar has grown, the rewards are paid
// and the crate bursts.
public sealed partial class HalloweenEvent
{
    const string Source = "event crate";

    List<LazyEventReward> curRewards = [];

    [Message] public void BuySilverBox() => Buy(crates[0]);

    [Message] public void BuyGoldenBox() => Buy(crates[1]);

    void Buy(Crate crate)
    {
        if (IsPlayEffect || Screens.openBoxScreen.IsOnCooldown)
            return;
        int cost = LiveEvents.GetTokensCost(crate.Kind);
        if (Game.lazyEventTokens < cost)
        {
            Screens.dialogNotEnoughController.ShowMe(DialogNotEnough.eTypeMoney.Pumpkin);
            return;
        }
        Game.AddLazyEventTokens(-cost, invi: true);
        if (crates is [{ OpenedCount: < 1 }, { OpenedCount: < 1 }])
            AppsflyerEventTracking.TrackEventPlayEvent(EventStatics.currentEventCodeName, (int)EventStatics.Form);
        crate.Begin();
        curRewards = LiveEvents.Open(crate.Kind, crate.OpenedCount);
        RandomRewardAppear(curRewards);
        Game.SavePendingReward(Source, RewardsToPay);
        Report(crate.Kind, cost);
    }

    IEnumerable<Reward> RewardsToPay => curRewards.Select(LazyEventController.RewardOf);

    /// <summary>Shuffles the rewards, except for skins, which keep their positions.</summary>
    static void RandomRewardAppear(List<LazyEventReward> rewards)
    {
        for (int i = 0; i < rewards.Count; i++)
        {
            if (!CanRandomRewardAppear(rewards[i].rewardId))
                continue;
            int other = QSystem.random.Next(0, rewards.Count);
            if (CanRandomRewardAppear(rewards[other].rewardId))
                (rewards[i], rewards[other]) = (rewards[other], rewards[i]);
        }
    }

    static bool CanRandomRewardAppear(int type) => (LazyEventRewardEnum)type is not (LazyEventRewardEnum.FARM_SKIN or LazyEventRewardEnum.PAY_SKIN);

    /// <summary>Called when the bar has grown. Pays all rewards before they are shown.</summary>
    void GiveHalloweenGift(Crate crate)
    {
        Game.PayPendingReward(Source, isShown: false);
        string spriteName = crate.Kind == LazyEventCrate.CHEAP ? "halloween_silver_trunk" : "halloween_gold_trunk";
        Screens.openBoxScreen.StartOpenBox([.. curRewards.Select(static reward => new EventReward(reward.rewardId, reward.amount))],
            spriteName, spriteName + "_opened", crate.End);
    }

    void Report(LazyEventCrate crate, int cost)
    {
        int gold = curRewards.LastOrDefault(static reward => reward.rewardId == (int)LazyEventRewardEnum.GOLD)?.amount ?? 0;
        Game.trackingManager.OrNull()?.LazyEvent_OpenCrate(crate, cost, gold, Has(LazyEventRewardEnum.FARM_SKIN), Has(LazyEventRewardEnum.PAY_SKIN));
        AppsflyerEventTracking.TrackEventOpenEventBox(EventStatics.currentEventCodeName, crate);
        if (crate == LazyEventCrate.CHEAP)
            Game.deltaDNATrackingManager.OrNull()?.Transaction_BuySomethings(DNATransactionBuy.EVENT_OPEN_CRATE, Game.level, "FORM1",
                [.. RewardsToPay.Select(LazyEventController.PackageOf).OfType<DNAPackageReward>()], [], -1);

        bool Has(LazyEventRewardEnum skin) => curRewards.Exists(reward => reward.rewardId == (int)skin);
    }
}
