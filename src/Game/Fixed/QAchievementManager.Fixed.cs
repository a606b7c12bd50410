namespace QProject;

public sealed partial class QAchievementManager
{
    /// <summary>Fills an award of the game service, for whoever had the rank before the award was there.</summary>
    public void UnlockOldRankAchievement(string _achievementId)
    {
        if ((Service.GetAchievement(_achievementId)?.Percent ?? 0) < Whole)
            Service.IncrementAchievement(_achievementId, Whole, Ignore);
    }
}
