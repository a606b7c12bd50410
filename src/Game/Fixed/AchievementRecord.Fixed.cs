namespace QProject;

public sealed partial class AchievementRecord
{
    public int counterIOS => GetGoal(_counterIOS);
}
