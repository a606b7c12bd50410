using Morvane.Engine;

namespace QProject;

// The gifts of the reels, which are paid and reported when a reel stops.
public sealed partial class ControlTimingGift
{
    /// <summary>Whether the next gift was paid for with a video.</summary>
    [Runtime] public bool isWatchVideoForSpin;

    /// <summary>Tutorial signal that lets the guide talk about the first gift.</summary>
    const int TutorialSignalAfterGift = 31;

    /// <summary>Returns the source of the pending reward with a reel's gift.</summary>
    static string GetSource(int reel) => $"gift machine {reel + 1}";

    /// <summary>
    /// Saves the drawn gift of a reel as a pending reward. It also counts for quests at once,
    /// because the game may end before the reel stops.
    /// </summary>
    static void SavePendingGift(int reel, ConfigTGItemData drawn)
    {
        var gift = RewardCodes.FromGiftMachine(drawn);
        Game.SavePendingReward(GetSource(reel), gift is { } reward ? [reward] : []);
        PlayerActions.GiftDrawn(drawn.giftTypeId);
        if (gift is { Kind: RewardKind.Gold, Amount: var gold })
            PlayerActions.GoldDrawn(gold);
    }

    void AddGift(int reel)
    {
        var gift = curPinItem[reel].configItems[curPinItem[reel].curItemID];
        Game.PayPendingReward(GetSource(reel));
        QTutorialManager.AddIDNpcNext(TutorialSignalAfterGift);
        if (RewardCodes.FromGiftMachine(gift) is { } reward)
            Report(reward);
        Game.trackingManager.OrNull()?.EndSpinning((TGItemPanel)reel, gift.giftType, gift.amount);
        ReportTransaction(reel, gift);
    }

    void Report(Reward reward)
    {
        var (kind, id, amount) = reward;
        var tracking = Game.trackingManager.OrNull();
        tracking?.LogGA_Received(reward, TrackingManager.GAGameLocation.CASINO);
        if (kind == RewardKind.Gold)
            tracking?.LogFBReceiveGold(TrackingManager.GoldReceivedSource.CASINO, amount);
        if (!isWatchVideoForSpin)
            return;
        isWatchVideoForSpin = false;
        var (name, worth) = GetVideoReport(kind, (BoostItems)id);
        tracking?.TrackingAds("RewardVideo", "Casino", "WorldMap", $"{amount} {name}", amount, worth, AdsManager.trackingAdProvider, forceConvertedValue: -1);
    }

    /// <summary>Returns the name of a reward in the reports of videos, and the amount that is worth one unit.</summary>
    static (string Name, int Worth) GetVideoReport(RewardKind kind, BoostItems boost) => kind switch
    {
        RewardKind.Cash => ("gameMoney", 100000),
        RewardKind.Gold => ("payMoney", 100),
        RewardKind.Grenades => ("Grenades", 20),
        RewardKind.AidKits => ("AidKits", 20),
        _ => (boost switch
        {
            BoostItems.NoLimitBullet => "NoLimitBullets",
            BoostItems.NeverReload => "NeverReload",
            BoostItems.IncreaseDamage50 => "Incr50PDamage",
            BoostItems.IncreaseFireSpeed30 => "Firerate30",
            BoostItems.DoubleGold => "BoostDoubleGold",
            BoostItems.DoubleXP => "BoostDoubelExp",
            BoostItems.DoubleFatalRate => "BoostDoubleFatalRate",
            _ => "BoostNeverRepair",
        }, 20),
    };

    void ReportTransaction(int reel, ConfigTGItemData gift)
    {
        List<DNAPackageReward> received = [], spent = [];
        if (RewardCodes.FromGiftMachine(gift) is { } reward)
            received.Add(new DNAPackageReward(reward.Kind is RewardKind.Cash or RewardKind.Gold ? DNAPackageType.VIRTUAL_CURRENCIES : DNAPackageType.ITEM,
                TrackingManager.GetReportName(reward), "PREMIUM_GRIND", reward.Amount));
        if (currentSpintType == TGSpinType.Gold)
            spent.Add(DNAPackageReward.FromPrice(PriceType.PriceTypePay, trackObjects[reel]?.goldSpent ?? 0));
        Game.deltaDNATrackingManager.OrNull()?.Transaction_BuySomethings(currentSpintType switch
        {
            TGSpinType.Gold => DNATransactionBuy.CASINO,
            TGSpinType.Ads => DNATransactionBuy.CASINO_ADS,
            _ => DNATransactionBuy.CASINO_FREE,
        }, Game.level, "", received, spent, reel);
    }
}
