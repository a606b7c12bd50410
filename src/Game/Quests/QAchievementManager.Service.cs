namespace QProject;

// Reports achievements to the game service, which has its own list of them. Nothing is reported while the player is signed
// out.
public sealed partial class QAchievementManager
{
    const int FullPercent = 100;

    /// <summary>Minimum length of the service's ids. A shorter one in the table means that there is none.</summary>
    const int MinIdLength = 2;

    /// <summary>Returns the service's id for a rank; null if the rank is no achievement there.</summary>
    static string? IdOfRank(int rank) => rank is 5 or 10 or 15 or 20 or 30 ? $"rank{rank}" : null;

    internal static bool IsRank(string id) => id.StartsWith("rank", StringComparison.Ordinal);

    /// <summary>Whether each step of this kind is reported. The other kinds are reported when they are claimed.</summary>
    internal static bool IsCountedByService(AchievementType type) =>
        type is AchievementType.KillZombie or AchievementType.KillBoss or AchievementType.Headshot or AchievementType.FinishMission or AchievementType.Accuracy;

    static GPGSManager Service => Game.gPGSManager;

    public void ReportAchievementKillZombies(int zombiesKilledCounter) => ReportProcess4GoogleAchievement(AchievementType.KillZombie, zombiesKilledCounter);

    public void ReportAchievementKillBosses() => ReportProcess4GoogleAchievement(AchievementType.KillBoss, 1);

    public void ReportAchievementHeadShot(int headShotCounter) => ReportProcess4GoogleAchievement(AchievementType.Headshot, headShotCounter);

    public void ReportAchievementFinishMission() => ReportProcess4GoogleAchievement(AchievementType.FinishMission, 1);

    public void ReportAchievementAccuracy() => ReportProcess4GoogleAchievement(AchievementType.Accuracy, 1);

    /// <summary>Adds steps to the service's first incomplete achievement of a kind, and unlocks full ones before it.</summary>
    static void ReportProcess4GoogleAchievement(AchievementType achiType, int step)
    {
        if (step <= 0 || !Service.isSignedIn())
            return;
        foreach (string id in GetAchievementIDList(achiType))
        {
            if (Service.GetAchievement(id) is not { isUnlocked: false } achievement)
                continue;
            if (achievement.currentSteps < achievement.totalSteps)
            {
                Service.IncrementAchievement(id, step, Ignore);
                return;
            }
            Service.UnlockAchievement2(id, Ignore);
        }
    }

    /// <summary>Returns the service's ids for the tiers of a kind, the easiest first.</summary>
    static IEnumerable<string> GetAchievementIDList(AchievementType achiType) =>
        Table.Where(tier => tier.objectiveType == (int)achiType && tier.IdGoogleAchi.Length >= MinIdLength)
            .OrderBy(static tier => tier.counter).Select(static tier => tier.IdGoogleAchi);

    static void UnlockRank(int rank)
    {
        if (QSystem.HasInternetStatus() && IdOfRank(rank) is { } id)
            Service.UnlockAchievement(id, Ignore);
    }

    /// <summary>Unlocks all claimed achievements that the service does not have yet.</summary>
    internal static void CheckAndSubmitAllAchievementComplete()
    {
        if (!Service.isSignedIn() || !QSystem.HasInternetStatus())
            return;
        foreach (int claimed in Record.listAchievedId ?? [])
            if (Table.GetAchievement(claimed) is { IdGoogleAchi: { Length: > 0 } id } && (Service.GetAchievement(id)?.Percent ?? 0) < FullPercent)
                Service.UnlockAchievement(id, Ignore);
    }

    static void Ignore(GPGSResult result) { }
}
