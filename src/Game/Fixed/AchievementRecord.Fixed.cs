namespace QProject;

public sealed partial class AchievementRecord
{
    public int counterIOS => Objective(_counterIOS);
}
