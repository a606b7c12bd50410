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

    readonly List<EventGunTrialItem>[] ranks = [[], []];

    void ShowRanks(int form)
    {
        for (int i = 0; i < rankPanel.Length; i++)
            rankPanel[i].SceneObject.SetActive(i == form - 1);
        var (rows, list) = (ranks[form - 1], rankPanel[form - 1]);
        if (rows.Count == 0)
            MakeRanks(form);
        foreach (var row in rows)
            row.Refresh();
        list.ResetPosition();
        StartRoutine(Roll(list, rows));
    }

    void MakeRanks(int form)
    {
        var tables = ConfigManager.instance;
        var table = form == 1 ? tables.configEventGunTrialItemRequiredForm1 : tables.configEventGunTrialItemRequiredForm2;
        foreach (var rank in table.GetListRank().AsEnumerable().Reverse())
        {
            var row = Resources.Template(Row)!.Create(rankGrid[form - 1].Transform).GetComponent<EventGunTrialItem>()!;
            row.SetData(rank, form, this);
            ranks[form - 1].Add(row);
        }
        rankGrid[form - 1].Reposition();
    }

    /// <summary>The next look at them draws anew what the second form pays.</summary>
    void RemoveRanks(int form)
    {
        if (form != 2)
            return;
        foreach (var row in ranks[1])
            row.SceneObject.DestroyNow();
        ranks[1].Clear();
    }

    static IEnumerator<Wait> Roll(ScrollView list, List<EventGunTrialItem> rows)
    {
        yield return Wait.Seconds(UntilRoll);
        if (list.SceneObject.ActiveInHierarchy)
            EventRankRow.RollTo(list, rows.FindIndex(static row => row.IsClaimable), rows, RowsSeen);
    }

    /// <summary>Answers whether the first rank was among them: who has reached nothing is told nothing.</summary>
    bool ClaimReachedRanks()
    {
        bool isFirstClaimed = false;
        foreach (var row in ranks[1])
        {
            isFirstClaimed = row.IsClaimable;
            if (row.IsClaimable)
                row.ClaimReward(isByHand: false);
        }
        return isFirstClaimed;
    }

    /// <param name="isByHand">The player looks on: what can be worn is shown.</param>
    public static void GiveRewardEvent(IEnumerable<EventReward> prizes, int rank, bool isByHand)
    {
        (string Name, string Number)? last = null;
        foreach (var prize in prizes)
        {
            last = ($"{(EventGunTrialRewardEnum)prize.id};", $"{SavedText.Of(prize.number)};");
            if (RewardCodes.FromEvent(prize.id, prize.number, nameof(ConfigEventGunTrialReward), rank) is not { } reward)
                continue;
            Game.Give(reward, "gun trial");
            Game.trackingManager.OrNull()?.LogGA_Received(reward, reward.Kind is RewardKind.Cash or RewardKind.Gold
                ? TrackingManager.GAGameLocation.GUNTRIAL
                : TrackingManager.GAGameLocation.EVENT);
            if (isByHand)
                LazyEventController.ShowWearable(reward);
        }
        var (name, code, form, week) = EventStatics.PlayedMiniEvent;
        if (last is { } paid)
            Game.trackingManager.OrNull()?.LazyEvent_ClaimMileStones(rank, paid.Name, paid.Number, name, code, form, week);
    }
}
