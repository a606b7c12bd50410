using Morvane.Engine;

namespace QProject;

// The ladder of an event: its ranks are reached with tokens, and each pays once.
public sealed partial class LazyEventController
{
    /// <summary>
    /// The highest rank that does not require a purchase. Rank 1 is the highest of all. Ranks 1 to 3 are only unlocked for
    /// players who have paid and have claimed this one.
    /// </summary>
    const int HighestFreeRank = 4;

    public List<ConfigLazyEvent2ItemRequiredRecord> GetListRank() => dataEvent2Rank?.records ?? [];

    public List<ConfigLazyEvent2RewardsRecord> GetRewardRank(ushort rank) => dataEvent2Reward?.GetRecordByRank(rank) ?? [];

    public bool IsClaimRewardRank(int rank) => Record.claimRankRewardEvent2.Contains(rank);

    public bool IsUnlockTop3Rank() => Record.isLazyEventPaidUser && IsClaimRewardRank(HighestFreeRank);

    public bool isReachButNotClaim(int rankid) =>
        !IsClaimRewardRank(rankid) && dataEvent2Rank?.GetRecordByIndex((ushort)rankid) is { } rank && Record.lazyEventTokens >= rank.ItemRequired;

    public int NumOfRewardAvailable()
    {
        if (EventStatics.Form != EventForm.FORM2)
            return 0;
        int highest = IsUnlockTop3Rank() ? 1 : HighestFreeRank;
        return GetListRank().Count(rank => rank.RandId >= highest && isReachButNotClaim(rank.RandId));
    }

    public void SetClaimRewardRank(int rank)
    {
        if (Record.claimRankRewardEvent2.Count == 0)
            AppsflyerEventTracking.TrackEventPlayEvent(EventStatics.currentEventCodeName, (int)EventStatics.Form);
        Record.claimRankRewardEvent2.Add(rank);
        Game.CallLazyEventTokensChange();
    }

    /// <summary>Pays all rewards of a rank, and shows skins and gloves.</summary>
    public void GiveRewardEvent(List<ConfigLazyEvent2RewardsRecord> reward, int milestoneLevel)
    {
        GiveEventReward([.. reward.Select(static row => new EventReward(row.RewardId, row.Number))]);
        string names = string.Concat(reward.Select(static row => $"{(LazyEventRewardEnum)row.RewardId};"));
        string numbers = string.Concat(reward.Select(static row => $"{SavedText.Format(row.Number)};"));
        Game.trackingManager.OrNull()?.LazyEvent_ClaimMileStones(milestoneLevel, names, numbers, EventStatics.currentEventLogName,
            EventStatics.currentEventCodeNumer, (int)EventStatics.Form, -1);
        var packages = reward.Select(static row => RewardCodes.FromEvent(row.RewardId, row.Number, nameof(ConfigLazyEvent2Reward), row.Id))
            .OfType<Reward>().Select(PackageOf).OfType<DNAPackageReward>();
        Game.deltaDNATrackingManager.OrNull()?.Transaction_BuySomethings(DNATransactionBuy.EVENT_CLAIM_MILESTONE, Game.level, "FORM2", [.. packages], [], -1);
    }

    /// <summary>Pays a list of rewards, and shows skins and gloves.</summary>
    public void GiveEventReward(List<EventReward> rewards)
    {
        foreach (var entry in rewards)
        {
            if (RewardCodes.FromEvent(entry.id, entry.number, nameof(EventReward), entry.type) is not { } reward)
                continue;
            Game.Grant(reward, "event");
            Game.trackingManager.OrNull()?.LogGA_Received(reward, TrackingManager.GAGameLocation.EVENT);
            ShowWearable(reward);
        }
    }

    /// <summary>Returns a reward as reports of purchases list it; null for pieces of skins, which are not listed.</summary>
    internal static DNAPackageReward? PackageOf(Reward reward) => reward.Kind switch
    {
        RewardKind.Cash or RewardKind.Gold => new(DNAPackageType.VIRTUAL_CURRENCIES, TrackingManager.GetReportName(reward), "GRIND", reward.Amount),
        RewardKind.GunWithSkin => new(DNAPackageType.ITEM,
            $"Skin_{Tables.configItem.GetPicNameFromID(reward.SkinOfGun.Gun)}_{EventStatics.currentEventCodeName}", "PREMIUM", 1),
        RewardKind.Glove => new(DNAPackageType.ITEM,
            $"Glove_{Tables.configHandSkin.GetHandSkinNameById(reward.Id)}_{EventStatics.currentEventCodeName}", "PREMIUM", 1),
        RewardKind.SkinPieces => null,
        _ => new(DNAPackageType.ITEM, TrackingManager.GetReportName(reward), "PREMIUM", reward.Amount),
    };

    internal static void ShowWearable(Reward reward)
    {
        var (gun, skin) = reward.SkinOfGun;
        if (reward.Kind == RewardKind.GunWithSkin && Tables.configItem.GetPicNameFromID(gun) is { } spriteName)
            Show(GunSkinManager.instance.GetNameID(gun, skin), TextId.GunShop, $"{spriteName}_{SavedText.Format(skin)}", "",
                () => Screens.controlShop.ShowShop(gun));
        else if (reward.Kind == RewardKind.Glove && Tables.configHandSkin.GetIDSkinRecords(reward.Id) is { } glove)
            Show(glove.nameID, TextId.OK, glove.picName, "glove", null);

        static void Show(int name, int button, string spriteName, string kind, Action? onClose) => QMessageBox.instance.Show(QMessageType.GetReward,
            QUtil.GetString(TextId.Congratulations), QUtil.ParseString(TextId.SkinOrGlovesWon, QUtil.GetString(name)), () =>
            {
                QMessageBox.instance.Hide();
                onClose?.Invoke();
            }, QMessageBox.instance.Hide, null, txtOk: QUtil.GetString(button), spriteNameItem: spriteName, itemtype: kind);
    }
}
