using Morvane.Engine;

namespace QProject;

/// <summary>What a reel has won is paid when it stops, and reported.</summary>
public sealed partial class ControlTimingGift
{
    /// <summary>The next gift was paid for by a video.</summary>
    [Runtime] public bool isWatchVideoForSpin;

    /// <summary>What the guide has to say of the first gift.</summary>
    const int LessonAfterGift = 31;

    /// <summary>The name under which the gift of a reel is promised.</summary>
    static string SourceOf(int reel) => $"gift machine {reel + 1}";

    /// <summary>Notes what a reel will win. It counts at once, too: the game may end before the reel stops.</summary>
    static void PromiseGift(int reel, ConfigTGItemData drawn)
    {
        var gift = RewardCodes.FromGiftMachine(drawn);
        Game.Promise(SourceOf(reel), gift is { } reward ? [reward] : []);
        Deeds.GiftMachineGave(drawn.giftTypeId);
        if (gift is { Kind: RewardKind.Gold, Amount: var gold })
            Deeds.GiftMachineGaveGold(gold);
    }

    void AddGift(int reel)
    {
        var gift = curPinItem[reel].configItems[curPinItem[reel].curItemID];
        Game.KeepPromise(SourceOf(reel));
        QTutorialManager.AddIDNpcNext(LessonAfterGift);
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
        var (suffix, worth) = OfVideo(kind, (BoostItems)id);
        tracking?.TrackingAds("RewardVideo", "Casino", "WorldMap", $"{amount} {suffix}", amount, worth, AdsManager.trackingAdProvider, -1);
    }

    /// <summary>What the report of a video calls a reward, and how many of them it takes for one unit of its worth.</summary>
    static (string Name, int Worth) OfVideo(RewardKind kind, BoostItems boost) => kind switch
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
                TrackingManager.NameOf(reward), "PREMIUM_GRIND", reward.Amount));
        if (currentSpintType == TGSpinType.Gold)
            spent.Add(DNAPackageReward.Money(PriceType.PriceTypePay, trackObjects[reel]?.goldSpent ?? 0));
        Game.deltaDNATrackingManager.OrNull()?.Transaction_BuySomethings(currentSpintType switch
        {
            TGSpinType.Gold => DNATransactionBuy.CASINO,
            TGSpinType.Ads => DNATransactionBuy.CASINO_ADS,
            _ => DNATransactionBuy.CASINO_FREE,
        }, Game.level, "", received, spent, reel);
    }
}
