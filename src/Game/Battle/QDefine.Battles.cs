namespace QProject;

public static partial class QDefine
{
    /// <summary>Missions one of which defines the waves of the daily bonus battle. The maximum is excluded.</summary>
    public const int MIN_IDMISSION_DAILY_BONUS = 1000, MAX_IDMISSION_DAILY_BONUS = 1009;
}
