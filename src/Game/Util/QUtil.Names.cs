namespace QProject;

public static partial class QUtil
{
    /// <summary>The title of an achievement. One of several tiers has its number behind it, which grows when it is done again.</summary>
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
