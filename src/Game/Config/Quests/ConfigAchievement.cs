namespace QProject;

/// <summary>The tiers of all achievements.</summary>
public sealed partial class ConfigAchievement : GConfigDataTable<AchievementRecord>
{
    protected override void OnDataLoaded() => RebuildIndexField<int>(nameof(AchievementRecord.achievementId));

    public AchievementRecord? GetAchievement(int achievementId) =>
        FindRecordByIndex(nameof(AchievementRecord.achievementId), achievementId);

    /// <summary>
    /// Returns the tier after a completed one. Call it once per completion, because a tier that repeats is
    /// counted, starts again and is returned itself.
    /// </summary>
    public AchievementRecord? GetNextAchievementById(int achievementId)
    {
        if (GetAchievement(achievementId) is not { } completed)
            return null;
        var next = records.Find(tier => tier.objectiveType == completed.objectiveType && tier.achievementId > achievementId);
        if (next != null || completed.loop == 0)
            return next;
        Record.achievementLoopCount[achievementId] = Record.achievementLoopCount.GetValueOrDefault(achievementId) + 1;
        Record.listAchievedId?.Remove(achievementId);
        return completed;
    }

    public int CountAchievementByType(int type) => records.Count(tier => tier.objectiveType == type);

    public List<int> ListOfAchievementType() => [.. records.Select(tier => (int)tier.objectiveType).Distinct()];
}
