using Morvane.Engine;

namespace QProject;

/// <summary>
/// Keeps the achievements. Each kind has one count and some tiers, of which the player works on the first that was not claimed;
/// a claim begins the count anew. The screen of achievements pays.
/// </summary>
public sealed partial class QAchievementManager : Component
{
    /// <summary>Tiers that were reached and told of in this run. One that repeats is told of again in the next run.</summary>
    readonly HashSet<int> achieveComplete = [];

    static ConfigAchievement Table => Tables.configAchievement;

    /// <summary>Once, when the record is there: every kind that has a tier gets its count.</summary>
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
            if (GetReady(type) is { } reached)
                achieveComplete.Add(reached.achievementId);
        }
        CheckAndSubmitAllAchievementComplete();
    }

    /// <summary>Counts a deed of this battle.</summary>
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

    /// <summary>Raises a count to a value that was reached at once.</summary>
    public void CheckProperty(AchievementType type, int value)
    {
        if (type == AchievementType.ReachRank)
            UnlockRank(value);
        if (Record.currAchievementData is not { } counts || !counts.TryGetValue(type, out int count) || count >= value)
            return;
        counts[type] = value;
        CheckComplete(type);
    }

    /// <summary>A battle is over: what was counted in it is looked at once more.</summary>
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

    /// <summary>The tier of a kind that the player works on; null when all are claimed.</summary>
    public static AchievementRecord? GetCurrAchievementByType(AchievementType type)
    {
        if (Record.listAchievedId is { } claimed)
            foreach (var tier in Table)
                if (tier.objectiveType == (int)type && !claimed.Contains(tier.achievementId))
                    return tier;
        return null;
    }

    /// <summary>The tier of a kind that can be claimed.</summary>
    public static AchievementRecord? GetReady(AchievementType type) =>
        GetCurrAchievementByType(type) is { } tier && Record.currAchievementData?.TryGetValue(type, out int count) == true && count >= tier.counter
            ? tier
            : null;

    public static int CountReady() => Record.currAchievementData?.Keys.Count(static type => GetReady(type) != null) ?? 0;

    /// <summary>The tier of a kind that can be claimed, if the player has not been told of it yet.</summary>
    AchievementRecord? GetCompleteAchi(AchievementType type) =>
        GetReady(type) is { } reached && !achieveComplete.Contains(reached.achievementId) ? reached : null;

    void CheckComplete(AchievementType type)
    {
        if (GetCompleteAchi(type) is { } reached)
            CompleteAchi(type, reached);
    }

    void CompleteAchi(AchievementType type, AchievementRecord achieRecord)
    {
        achieveComplete.Add(achieRecord.achievementId);
        QNofitication.instance.ShowAchi(QUtil.GetString(TextId.Award), achieRecord.Name);
        Game.CallAchievementComplete();
        Game.trackingManager.OrNull()?.AchievementCompleted(achieRecord);
        Trace.Event("achievement", $"reached={achieRecord.achievementId} type={type}");
    }
}
