namespace QProject;

public static partial class QDefine
{
    /// <summary>Missions from which the daily bonus battle draws its waves. The maximum is excluded.</summary>
    public const int MIN_IDMISSION_DAILY_BONUS = 1000, MAX_IDMISSION_DAILY_BONUS = 1009;
}
