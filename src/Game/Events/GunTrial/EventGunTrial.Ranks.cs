using Morvane.Engine;

namespace QProject;

// The ranks of forms 1 and 2, which are reached with the score of the battles. The highest one is at the top.
public sealed partial class EventGunTrial
{
    const string RowTemplate = "Prefab/UI/Event/TrialRow";
    const int VisibleRows = 5;

    /// <summary>Seconds until the list scrolls to a rank that can be claimed.</summary>
    const float ScrollDelaySeconds = 1;

    // One list per form.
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

    /// <summary>Fills the list. The prizes may have changed, because another day may have begun.</summary>
    void UpdateRewardData(int form)
    {
        var (rows, grid, ranks) = (lsEventGunTrialItem[form - 1], rankGrid[form - 1], RanksOf(form));
        while (rows.Count < ranks.Count)
            rows.Add(Resources.Template(RowTemplate)!.Create(grid.Transform).GetComponent<EventGunTrialItem>()!);
        foreach (var (row, rank) in rows.Zip(ranks.AsEnumerable().Reverse()))
            row.SetData(rank, form, this);
        grid.Reposition();
    }

    /// <summary>Removes the rows of a form. They are created again when the form is opened next.</summary>
    /// <param name="isClearToken">Whether all ranks of form 2 can be claimed again. The claims of form 1 are always kept.</param>
    void RemoveElemReward(int eventForm, bool isClearToken)
    {
        foreach (var list in rankPanel)
            list.SceneObject.SetActive(false);
        if (eventForm is not (1 or 2))
            return;
        var rows = lsEventGunTrialItem[eventForm - 1];
        foreach (var row in rows)
            row.SceneObject.DestroyNow();
        rows.Clear();
        rankPanel[eventForm - 1].Stop();
        if (eventForm == 2 && isClearToken)
            curuserData!.rankclaimed = [];
    }

    static List<ConfigEventGunTrialItemRequiredRecord> RanksOf(int form) => (form == 1
        ? Tables.configEventGunTrialItemRequiredForm1
        : Tables.configEventGunTrialItemRequiredForm2).GetListRank();

    /// <summary>
    /// Whether the hunt (form 2) has a prize that was reached, but not claimed. Until it is
    /// claimed, a new day does not change the prizes.
    /// </summary>
    static bool HasUnclaimedHuntPrize => Game.GetSeenMiniEvents().Any(static game => game.Settings.form == 2
        && RanksOf(2).Any(rank => game.Progress.token >= rank.ItemRequired && game.Progress.rankclaimed?.Contains(rank.RandId) != true));

    IEnumerator<Wait> AutoScrollReward(int form)
    {
        yield return Wait.Seconds(ScrollDelaySeconds);
        ScrollToNextRank(form);
    }

    /// <summary>Scrolls the list to the next rank, unless one that can be claimed is already visible.</summary>
    internal void ScrollToNextRank(int form)
    {
        var (rows, list) = (lsEventGunTrialItem[form - 1], rankPanel[form - 1]);
        if (list.SceneObject.ActiveInHierarchy)
            EventRankRow.ScrollToRow(list, GetMaxRewardIndexUnClaim(rows), rows, VisibleRows);
    }

    /// <summary>Returns the index of the highest rank that can be claimed; -1 if there is none.</summary>
    static int GetMaxRewardIndexUnClaim(List<EventGunTrialItem> rows) => rows.FindIndex(static row => row.IsClaimable);

    /// <summary>
    /// Claims all reached ranks of form 2. Returns whether the lowest one was among them, because only then the payment is
    /// announced.
    /// </summary>
    bool AutoClaimReward()
    {
        bool isLowestClaimed = false;               // the lowest rank is in the last row
        foreach (var row in lsEventGunTrialItem[1])
            isLowestClaimed = row.OnAutoClaim();
        return isLowestClaimed;
    }

    /// <summary>
    /// Claims the reached rewards of all mini games that have ended, and saves them as pending. The player can no longer
    /// claim them on the game's screen.
    /// </summary>
    public static void SaveUnclaimedRewards()
    {
        foreach (var (settings, progress) in Game.GetSeenMiniEvents())
        {
            if (LiveEvents.GetMiniEventStatus((MiniEventWeek)settings.week) == MiniEventStatus.Active)
                continue;
            var gameName = LazyEventController.TextsOf((MiniEventGameplay)settings.gameplay).Name;
            Game.SavePendingEventReward($"gun trial ranks {settings.week}", gameName, settings.form switch
            {
                1 or 2 => ClaimRanks(settings.form, progress),
                CratesForm => OpenCrates(progress),
                _ => [],
            });
        }
    }

    static List<Reward> ClaimRanks(int form, MiniEventStoreData progress)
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

    /// <summary>The ranks of the current mini game that were claimed.</summary>
    static List<int> Claims => curuserData!.rankclaimed ??= [];

    public static bool IsClaimRewardRank(int rank) => Claims.Contains(rank);

    public static void SetClaimRewardRank(int rank) => Claims.Add(rank);

    /// <param name="isClicked">Whether the player has clicked to claim it. Only then skins and gloves are shown.</param>
    public static void GiveRewardEvent(IEnumerable<EventReward> prizes, int rank, bool isClicked)
    {
        EventReward? last = null;
        foreach (var prize in prizes)
            GiveRewardEventElem(last = prize, rank, isClicked);
        var (name, code, form, week) = EventStatics.PlayedMiniEvent;
        if (last is { } paid)
            Game.trackingManager.OrNull()?.LazyEvent_ClaimMileStones(
                rank, $"{(EventGunTrialRewardEnum)paid.id};", $"{SavedText.Format(paid.number)};", name, code, form, week);
    }

    static void GiveRewardEventElem(EventReward prize, int rank, bool isClicked)
    {
        if (RewardOf(prize, rank) is not { } reward)
            return;
        Game.Grant(reward, "gun trial");
        Game.trackingManager.OrNull()?.LogGA_Received(reward, reward.Kind is RewardKind.Cash or RewardKind.Gold
            ? TrackingManager.GAGameLocation.GUNTRIAL
            : TrackingManager.GAGameLocation.EVENT);
        if (isClicked)
            LazyEventController.ShowWearable(reward);
    }
}
