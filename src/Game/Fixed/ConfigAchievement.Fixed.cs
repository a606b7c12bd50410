namespace QProject;

// Callers outside the game rely on these names.
public sealed partial class ConfigAchievement
{
    public AchievementRecord? GetFirsttAchievementByType(int type) => records.Find(tier => tier.objectiveType == type);
}
