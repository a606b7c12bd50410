namespace QProject;

// Callers outside the game rely on these names.
public sealed partial class AchievementRecord
{
    public int counterIOS => Objective(_counterIOS);
}
