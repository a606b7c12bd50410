namespace QProject;

// The event's crates: their prices, and their random rewards.
public sealed partial class LazyEventController
{
    const int Percent = 100, CashRoundTo = 100;

    /// <summary>The reward of a crate for which nothing was drawn.</summary>
    static readonly LazyEventReward fallbackReward = new((int)LazyEventRewardEnum.CASH, 1000);

    LazyEventDataCrtlerRecord? CrateRow(LazyEventCrate crate) => dataEventController?.records.ElementAtOrDefault((int)crate);

    /// <summary>Returns the price of a crate in tokens; -1 if the event does not have this crate.</summary>
    public int GetTokensCost(LazyEventCrate crate) => CrateRow(crate)?.tokensNeed ?? -1;

    /// <summary>Returns the number of openings from one big win to the next.</summary>
    public int GetMaxTimeOpenToGetBigWin(LazyEventCrate crate) => CrateRow(crate)?.bigWinInloop ?? -1;

    /// <param name="historyOpenCrateCounter">Number of openings of this crate, including this one.</param>
    public bool isRoundBigWin(LazyEventCrate crate, int historyOpenCrateCounter) => isRoundBigWin_WithCounter(crate, historyOpenCrateCounter) != 0;

    /// <summary>Returns the number of this big win, from 1; 0 for any other opening.</summary>
    public int isRoundBigWin_WithCounter(LazyEventCrate crate, int historyOpenCrateCounter) =>
        CrateRow(crate) is { bigWinInloop: > 0 and var loop } && historyOpenCrateCounter % loop == 0 ? historyOpenCrateCounter / loop : 0;

    /// <summary>Draws the rewards of one opening.</summary>
    /// <param name="opened">Number of openings of this crate, including this one.</param>
    public List<LazyEventReward> Open(LazyEventCrate crate, int opened) =>
        GetRewards(crate, opened, !Record.isLazyEventPaidUser, !IsFarmSkinLeft, !IsPaySkinLeft) is { Count: > 0 } rewards ? rewards : [fallbackReward];

    /// <summary>Whether the player does not own the skin yet that can be earned in the event. False if there is none.</summary>
    internal static bool IsFarmSkinLeft => IsSkinMissing(EventStatics.eventFarmGun, EventStatics.eventFarmSkinId);

    /// <summary>Whether the player does not own the skin yet that the event sells. False if there is none.</summary>
    internal static bool IsPaySkinLeft => IsSkinMissing(EventStatics.eventPayGun, EventStatics.eventPaySkinId);

    static bool IsSkinMissing(string gun, int skin) => gun != "" && !Game.HasSkin(gun, skin);

    public static Reward RewardOf(LazyEventReward drawn) =>
        RewardCodes.FromEvent(drawn.rewardId, drawn.amount, nameof(ConfigLazyEventRewardValuePct), drawn.rewardId) ?? new Reward(RewardKind.Cash, 0);

    /// <summary>Draws the rewards of one opening; null if there are none.</summary>
    /// <param name="userHistoryOpenCrateCounter">Number of openings of this crate, including this one.</param>
    /// <param name="isEventFreeUser">Whether the player has not paid during this event.</param>
    public List<LazyEventReward>? GetRewards(LazyEventCrate crate, int userHistoryOpenCrateCounter, bool isEventFreeUser, bool isOwnFarmSkin, bool isOwnPaySkin)
    {
        var (kinds, values) = crate == LazyEventCrate.CHEAP
            ? (dataEventNormalCrate_DropRewardPercent, dataEventNormalCrate_DropValuePercent)
            : (dataEventEpicCrate_DropRewardPercent, dataEventEpicCrate_DropValuePercent);
        return kinds == null || values == null
            ? null
            : GetRewardsByCrate(kinds, values, isRoundBigWin(crate, userHistoryOpenCrateCounter), isEventFreeUser, isOwnFarmSkin, isOwnPaySkin);
    }

    /// <summary>
    /// Draws for each kind of reward whether the crate contains it, and then its amount. Two draws have to succeed, which
    /// allows probabilities below 1%.
    /// </summary>
    static List<LazyEventReward>? GetRewardsByCrate(ConfigLazyEventRewardTypePct kinds, ConfigLazyEventRewardValuePct values, bool isBigWin, bool isFree,
        bool isOwnFarmSkin, bool isOwnPaySkin)
    {
        var dropped = new List<int>();
        foreach (var kind in kinds.records)
        {
            if ((isOwnFarmSkin && kind.rewardId == (int)LazyEventRewardEnum.FARM_SKIN) || (isOwnPaySkin && kind.rewardId == (int)LazyEventRewardEnum.PAY_SKIN))
                continue;
            var (firstPercent, secondPercent) = (isBigWin, isFree) switch
            {
                (true, true) => (kind.percentDropBigWin_freeUser, kind.percentDropBigWin_freeUser_plus),
                (true, false) => (kind.percentDropBigWin_paidUser, kind.percentDropBigWin_paidUser_plus),
                (false, true) => (kind.percentDrop_freeUser, kind.percentDrop_freeUser_plus),
                _ => (kind.percentDrop_paidUser, kind.percentDrop_paidUser_plus),
            };
            if (Draw() < firstPercent && Draw() < secondPercent)
                dropped.Add(kind.rewardId);
        }
        return dropped.Count == 0 ? null : [.. dropped.Select(kind => DrawAmount(values, kind, isBigWin, isFree)).OfType<LazyEventReward>()];
    }

    /// <summary>Draws the amount of a reward; null if the probabilities add up to less than the draw.</summary>
    static LazyEventReward? DrawAmount(ConfigLazyEventRewardValuePct values, int kind, bool isBigWin, bool isFree)
    {
        int draw = Draw(), sum = 0;
        foreach (var value in values.records)
        {
            if (value.rewardId != kind)
                continue;
            sum += (isBigWin, isFree) switch
            {
                (true, true) => value.pctDropBigWin4FreeUser,
                (true, false) => value.pctDropBigWin4PaidUser,
                (false, true) => value.pctDropNormal4FreeUser,
                _ => value.pctDropNormal4PaidUser,
            };
            if (draw < sum)
                return new LazyEventReward(kind, isBigWin ? value.valueDropBigWin : value.valueDropNormal);
        }
        return null;
    }

    static int Draw() => QSystem.random.Next(0, Percent);

    /// <summary>Draws the rewards of a crate from the crossbow trial. Gold replaces items that the player already owns.</summary>
    public List<EventReward> GetGachaRewardFrom3(List<ConfigForm3GachaRewardRecord> records)
    {
        var rewards = new List<EventReward>();
        foreach (var row in records)
        {
            if (Draw() < row.rate)
                rewards.Add(DrawAmount(row));
        }
        return rewards;
    }

    static EventReward DrawAmount(ConfigForm3GachaRewardRecord row) => row.rewardid == (int)LazyEventRewardEnum.CASH
        ? new EventReward(row.rewardid, RandomBetween(row.min / CashRoundTo, row.max / CashRoundTo) * CashRoundTo)
        : RewardCodes.ReplaceOwnedWithGold(new EventReward(row.rewardid, RandomBetween(row.min, row.max)));

    static int RandomBetween(int min, int max) => QSystem.random.Next(min, max + 1);
}
