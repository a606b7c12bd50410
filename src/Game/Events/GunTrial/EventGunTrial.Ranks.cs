using Morvane.Engine;

namespace QProject;

/// <summary>The ranks of the first two forms: the score of the battles reaches them, the highest on top.</summary>
public sealed partial class EventGunTrial
{
    const string Row = "Prefab/UI/Event/TrialRow";
    const int RowsSeen = 5;

    /// <summary>Seconds before the list rolls to what can be claimed.</summary>
    const float UntilRoll = 1;

    // Each form has a list of its own.
    public ScrollView[] rankPanel = [];
    public Grid[] rankGrid = [];

    readonly List<EventGunTrialItem>[] lsEventGunTrialItem = [[], []];

    void InitRankReward(int form)
    {
        for (int i = 0; i < rankPanel.Length; i++)
            rankPanel[i].SceneObject.SetActive(i == form - 1);
        UpdateRewardData(form);
        rankPanel[form - 1].ResetPosition();
        StartRoutine(AutoScrollReward(form));
    }

    /// <summary>Another day may have come since the last look, and with it other prizes.</summary>
    void UpdateRewardData(int form)
    {
        var (rows, grid, ranks) = (lsEventGunTrialItem[form - 1], rankGrid[form - 1], RanksOf(form));
        while (rows.Count < ranks.Count)
            rows.Add(Resources.Template(Row)!.Create(grid.Transform).GetComponent<EventGunTrialItem>()!);
        foreach (var (row, rank) in rows.Zip(ranks.AsEnumerable().Reverse()))
            row.SetData(rank, form, this);
        grid.Reposition();
    }

    static List<ConfigEventGunTrialItemRequiredRecord> RanksOf(int form) => (form == 1
        ? Tables.configEventGunTrialItemRequiredForm1
        : Tables.configEventGunTrialItemRequiredForm2).GetListRank();

    /// <summary>A hunt has reached a prize that waits to be claimed: it stays what the list has shown, whatever day comes.</summary>
    static bool IsHuntPrizeLeft => Game.GetSeenMiniEvents().Any(static game => game.Terms.form == 2
        && RanksOf(2).Any(rank => game.Progress.token >= rank.ItemRequired && game.Progress.rankclaimed?.Contains(rank.RandId) != true));

    IEnumerator<Wait> AutoScrollReward(int form)
    {
        yield return Wait.Seconds(UntilRoll);
        RollOn(form);
    }

    /// <summary>Rolls the list on to the next rank, unless one that can be claimed is in view.</summary>
    internal void RollOn(int form)
    {
        var (rows, list) = (lsEventGunTrialItem[form - 1], rankPanel[form - 1]);
        if (list.SceneObject.ActiveInHierarchy)
            EventRankRow.RollTo(list, GetMaxRewardIndexUnClaim(rows), rows, RowsSeen);
    }

    /// <summary>The row of the highest rank that waits to be claimed; -1 for none.</summary>
    static int GetMaxRewardIndexUnClaim(List<EventGunTrialItem> rows) => rows.FindIndex(static row => row.IsClaimable);

    /// <summary>Answers whether the first rank was among them: who has reached nothing is told nothing.</summary>
    bool AutoClaimReward()
    {
        bool isFirstClaimed = false;
        foreach (var row in lsEventGunTrialItem[1])
            isFirstClaimed = row.OnAutoClaim();
        return isFirstClaimed;
    }

    /// <summary>Promises what was reached in games that have closed: nobody can claim it there any more.</summary>
    public static void PromiseUnclaimed()
    {
        foreach (var (terms, progress) in Game.GetSeenMiniEvents())
            if (LiveEvents.GetMiniEventStatus((MiniEventWeek)terms.week) != MiniEventStatus.Active)
                Game.PromiseLatePrizes($"gun trial ranks {terms.week}", LazyEventController.TextsOf((MiniEventGameplay)terms.gameplay).Name, terms.form switch
                {
                    1 or 2 => TakeRanks(terms.form, progress),
                    Crates => TakeCrates(progress),
                    _ => [],
                });
    }

    static List<Reward> TakeRanks(int form, MiniEventStoreData progress)
    {
        var rewards = new List<Reward>();
        var claims = progress.rankclaimed ??= [];
        foreach (var rank in RanksOf(form).Where(rank => progress.token >= rank.ItemRequired && !claims.Contains(rank.RandId)).ToList())
        {
            claims.Add(rank.RandId);
            rewards.AddRange(EventGunTrialItem.PrizesOf(rank, form).Select(prize => RewardOf(prize, rank.RandId)).OfType<Reward>());
        }
        return rewards;
    }

    static Reward? RewardOf(EventReward prize, int rank) => RewardCodes.FromEvent(prize.id, prize.number, nameof(ConfigEventGunTrialReward), rank);

    /// <summary>The ranks of the open game that were claimed.</summary>
    static List<int> Claims => curuserData!.rankclaimed ??= [];

    public static bool IsClaimRewardRank(int rank) => Claims.Contains(rank);

    public static void SetClaimRewardRank(int rank) => Claims.Add(rank);

    /// <param name="isByHand">The player looks on: what can be worn is shown.</param>
    public static void GiveRewardEvent(IEnumerable<EventReward> prizes, int rank, bool isByHand)
    {
        EventReward? last = null;
        foreach (var prize in prizes)
            GiveRewardEventElem(last = prize, rank, isByHand);
        var (name, code, form, week) = EventStatics.PlayedMiniEvent;
        if (last is { } paid)
            Game.trackingManager.OrNull()?.LazyEvent_ClaimMileStones(rank, $"{(EventGunTrialRewardEnum)paid.id};", $"{SavedText.Of(paid.number)};", name, code, form, week);
    }

    static void GiveRewardEventElem(EventReward prize, int rank, bool isByHand)
    {
        if (RewardOf(prize, rank) is not { } reward)
            return;
        Game.Give(reward, "gun trial");
        Game.trackingManager.OrNull()?.LogGA_Received(reward, reward.Kind is RewardKind.Cash or RewardKind.Gold
            ? TrackingManager.GAGameLocation.GUNTRIAL
            : TrackingManager.GAGameLocation.EVENT);
        if (isByHand)
            LazyEventController.ShowWearable(reward);
    }
}
