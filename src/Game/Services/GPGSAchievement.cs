namespace QProject;

/// <summary>The state of an achievement at the game service.</summary>
public sealed record GPGSAchievement(string id, int currentSteps, int totalSteps, bool isUnlocked)
{
    public int Percent => isUnlocked ? 100 : (int)(100L * currentSteps / Math.Max(1, totalSteps));
}
