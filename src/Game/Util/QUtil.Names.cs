namespace QProject;

public static partial class QUtil
{
    /// <summary>
    /// Returns the title of an achievement. If there are several tiers, or the tier repeats, the title ends with
    /// a number that grows with each repetition.
    /// </summary>
    public static string GetNameAchievement(ushort idName, int achievementId, byte skull)
    {
        var table = Tables.configAchievement;
        if (table.GetAchievement(achievementId) is not { } tier)
            return "";
        if (tier.loop == 0 && table.CountAchievementByType(tier.objectiveType) == 1)
            return GetString(idName);
        return $"{GetString(idName)} {skull + Record.achievementLoopCount.GetValueOrDefault(achievementId)}";
    }
}
