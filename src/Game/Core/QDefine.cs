namespace QProject;

/// <summary>Constants that many subsystems share.</summary>
public static partial class QDefine
{
    public const int NUM_OF_DAYS_REFRESH_ENDLESS_REWARD = 7;
    public const int NUM_OF_HOURS_REFRESH_ENDLESS_REWARD_FOR_CHEAT = 1;
}
