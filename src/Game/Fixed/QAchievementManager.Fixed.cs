namespace QProject;

public sealed partial class QAchievementManager
{
    /// <summary>Completes the achievement for a rank, for players who had the rank before the achievement existed.</summary>
    public void UnlockOldRankAchievement(string _achievementId)
    {
        if ((Service.GetAchievement(_achievementId)?.Percent ?? 0) < FullPercent)
            Service.IncrementAchievement(_achievementId, FullPercent, Ignore);
    }
}
