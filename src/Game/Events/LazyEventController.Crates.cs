namespace QProject;

/// <summary>The event's crates: what they cost, and what falls out of them.</summary>
public sealed partial class LazyEventController
{
    const int Percent = 100, CashRoundTo = 100;

    /// <summary>What a crate gives out of which nothing fell.</summary>
    static readonly LazyEventReward consolation = new((int)LazyEventRewardEnum.CASH, 1000);

    LazyEventDataCrtlerRecord? CrateRow(LazyEventCrate crate) => dataEventController?.records.ElementAtOrDefault((int)crate);

    /// <summary>Tokens that opening a crate costs; -1 when the event has no such crate.</summary>
    public int GetTokensCost(LazyEventCrate crate) => CrateRow(crate)?.tokensNeed ?? -1;

    /// <summary>Every how many openings there is a big win.</summary>
    public int GetMaxTimeOpenToGetBigWin(LazyEventCrate crate) => CrateRow(crate)?.bigWinInloop ?? -1;

    /// <param name="historyOpenCrateCounter">Openings of this crate, with this one.</param>
    public bool isRoundBigWin(LazyEventCrate crate, int historyOpenCrateCounter) => isRoundBigWin_WithCounter(crate, historyOpenCrateCounter) != 0;

    /// <summary>Which big win this opening is; 0 for none.</summary>
    public int isRoundBigWin_WithCounter(LazyEventCrate crate, int historyOpenCrateCounter) =>
        CrateRow(crate) is { bigWinInloop: > 0 and var loop } && historyOpenCrateCounter % loop == 0 ? historyOpenCrateCounter / loop : 0;

    /// <summary>Draws what the player gets for one opening.</summary>
    /// <param name="opened">Openings of this crate, with this one.</param>
    public List<LazyEventReward> Open(LazyEventCrate crate, int opened) =>
        GetRewards(crate, opened, !Record.isLazyEventPaidUser, !IsFarmSkinLeft, !IsPaySkinLeft) is { Count: > 0 } rewards ? rewards : [consolation];

    /// <summary>The event has a skin to be earned, and the player does not have it yet.</summary>
    internal static bool IsFarmSkinLeft => IsLeft(EventStatics.eventFarmGun, EventStatics.eventFarmSkinId);

    /// <summary>The same for the skin that it sells.</summary>
    internal static bool IsPaySkinLeft => IsLeft(EventStatics.eventPayGun, EventStatics.eventPaySkinId);

    static bool IsLeft(string gun, int skin) => gun != "" && !Game.HasSkin(gun, skin);

    public static Reward RewardOf(LazyEventReward drawn) =>
        RewardCodes.FromEvent(drawn.rewardId, drawn.amount, nameof(ConfigLazyEventRewardValuePct), drawn.rewardId) ?? new Reward(RewardKind.Cash, 0);

    /// <summary>Draws what falls out in one opening; null when nothing does.</summary>
    /// <param name="userHistoryOpenCrateCounter">Openings of this crate, with this one.</param>
    /// <param name="isEventFreeUser">The player has not paid in this event.</param>
    public List<LazyEventReward>? GetRewards(LazyEventCrate crate, int userHistoryOpenCrateCounter, bool isEventFreeUser, bool isOwnFarmSkin, bool isOwnPaySkin)
    {
        var (kinds, values) = crate == LazyEventCrate.CHEAP
            ? (dataEventNormalCrate_DropRewardPercent, dataEventNormalCrate_DropValuePercent)
            : (dataEventEpicCrate_DropRewardPercent, dataEventEpicCrate_DropValuePercent);
        return kinds == null || values == null
            ? null
            : GetRewardsByCrate(kinds, values, isRoundBigWin(crate, userHistoryOpenCrateCounter), isEventFreeUser, isOwnFarmSkin, isOwnPaySkin);
    }

    static List<LazyEventReward>? GetRewardsByCrate(ConfigLazyEventRewardTypePct kinds, ConfigLazyEventRewardValuePct values, bool isBigWin, bool isFree,
        bool isOwnFarmSkin, bool isOwnPaySkin)
    {
        var dropped = new List<int>();
        foreach (var kind in kinds.records)
        {
            if ((isOwnFarmSkin && kind.rewardId == (int)LazyEventRewardEnum.FARM_SKIN) || (isOwnPaySkin && kind.rewardId == (int)LazyEventRewardEnum.PAY_SKIN))
                continue;
            var (first, second) = (isBigWin, isFree) switch
            {
                (true, true) => (kind.percentDropBigWin_freeUser, kind.percentDropBigWin_freeUser_plus),
                (true, false) => (kind.percentDropBigWin_paidUser, kind.percentDropBigWin_paidUser_plus),
                (false, true) => (kind.percentDrop_freeUser, kind.percentDrop_freeUser_plus),
                _ => (kind.percentDrop_paidUser, kind.percentDrop_paidUser_plus),
            };
            if (Draw() < first && Draw() < second)
                dropped.Add(kind.rewardId);
        }
        return dropped.Count == 0 ? null : [.. dropped.Select(kind => DrawAmount(values, kind, isBigWin, isFree)).OfType<LazyEventReward>()];
    }

    /// <summary>Nothing when the amounts' chances do not add up to the draw.</summary>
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

    /// <summary>Draws what a crate of the crossbow trial holds. What the player wears already is paid in gold.</summary>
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
        ? new EventReward(row.rewardid, Between(row.min / CashRoundTo, row.max / CashRoundTo) * CashRoundTo)
        : RewardCodes.AsPaid(new EventReward(row.rewardid, Between(row.min, row.max)));

    static int Between(int least, int most) => QSystem.random.Next(least, most + 1);
}
