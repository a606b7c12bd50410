using Morvane.Engine;

namespace QProject;

/// <summary>
/// Manages the achievements. Each kind has one counter and several tiers; the current one is the first that was not claimed.
/// A claim resets the counter. The achievements screen pays the rewards.
/// </summary>
public sealed partial class QAchievementManager : Component
{
    /// <summary>
    /// Ids of tiers that are not announced again in this run: those that were announced, and those that could already be
    /// claimed at its start. So a repeating tier is announced at most once per run.
    /// </summary>
    readonly HashSet<int> achieveComplete = [];

    static ConfigAchievement Table => Tables.configAchievement;

    /// <summary>Called once when the record has loaded. Creates a counter for each kind that has a tier.</summary>
    public void Init()
    {
        Game.LevelChange += OnLevelChanged;
        var counts = Record.currAchievementData ??= [];
        var active = Record.currAchievementActive ??= [];
        Record.listAchievedId ??= [];
        foreach (var type in Table.ListOfAchievementType().Select(static type => (AchievementType)type))
        {
            counts.TryAdd(type, 0);
            active.TryAdd(type, false);
            if (GetClaimable(type) is { } reached)
                achieveComplete.Add(reached.achievementId);
        }
        CheckAndSubmitAllAchievementComplete();
    }

    /// <summary>Counts an action of this battle, whose kind is checked again at the end.</summary>
    public void _Counter(AchievementType type, int countAdd = 1)
    {
        if (Record.currAchievementData?.ContainsKey(type) == true && Record.currAchievementActive is { } active)
            active[type] = true;
        Counter(type, countAdd);
    }

    public void Counter(AchievementType type, int countAdd = 1)
    {
        if (Record.currAchievementData is not { } counts || !counts.TryGetValue(type, out int count))
            return;
        counts[type] = (int)Math.Clamp(count + (long)countAdd, int.MinValue, int.MaxValue);
        CheckComplete(type);
    }

    /// <summary>Raises a counter to a value that was reached at once, not in steps.</summary>
    public void CheckProperty(AchievementType type, int value)
    {
        if (type == AchievementType.ReachRank)
            UnlockRank(value);
        if (Record.currAchievementData is not { } counts || !counts.TryGetValue(type, out int count) || count >= value)
            return;
        counts[type] = value;
        CheckComplete(type);
    }

    /// <summary>Called after a battle. Checks the kinds that were counted in it again.</summary>
    public void SubmitAchievement()
    {
        if (Record.currAchievementActive is not { } active)
            return;
        foreach (var type in active.Keys.ToArray())
            if (active[type])
            {
                active[type] = false;
                Counter(type, 0);
            }
    }

    void OnLevelChanged()
    {
        CheckProperty(AchievementType.UnlockBoost, Game.level);
        CheckProperty(AchievementType.UnlockGun, Game.level);
    }

    /// <summary>Returns the current tier of a kind; null if all are claimed.</summary>
    public static AchievementRecord? GetCurrAchievementByType(AchievementType type)
    {
        if (Record.listAchievedId is { } claimed)
            foreach (var tier in Table)
                if (tier.objectiveType == (int)type && !claimed.Contains(tier.achievementId))
                    return tier;
        return null;
    }

    /// <summary>Returns the tier of a kind that can be claimed; null if there is none.</summary>
    public static AchievementRecord? GetClaimable(AchievementType type) =>
        GetCurrAchievementByType(type) is { } tier && Record.currAchievementData?.TryGetValue(type, out int count) == true && count >= tier.counter
            ? tier
            : null;

    public static int CountClaimable() => Record.currAchievementData?.Keys.Count(static type => GetClaimable(type) != null) ?? 0;

    /// <summary>Returns the tier of a kind that can be claimed, unless the player has already been notified.</summary>
    AchievementRecord? GetCompleteAchi(AchievementType type) =>
        GetClaimable(type) is { } reached && !achieveComplete.Contains(reached.achievementId) ? reached : null;

    void CheckComplete(AchievementType type)
    {
        if (GetCompleteAchi(type) is { } reached)
            CompleteAchi(type, reached);
    }

    void CompleteAchi(AchievementType type, AchievementRecord achieRecord)
    {
        achieveComplete.Add(achieRecord.achievementId);
        QNofitication.instance.ShowAchi(QUtil.GetString(TextId.AchievementReached), achieRecord.Name);
        Game.CallAchievementComplete();
        Game.trackingManager.OrNull()?.AchievementCompleted(achieRecord);
        Trace.Event("achievement", $"reached={achieRecord.achievementId} type={type}");
    }
}
