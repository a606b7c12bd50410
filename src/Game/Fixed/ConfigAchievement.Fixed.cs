namespace QProject;

public sealed partial class ConfigAchievement
{
    public AchievementRecord? GetFirsttAchievementByType(int type) => records.Find(tier => tier.objectiveType == type);
}
