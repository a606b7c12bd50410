namespace QProject;

public static partial class QDefine
{
    /// <summary>A bonus battle of the day draws its waves from these missions, the last number excluded.</summary>
    public const int MIN_IDMISSION_DAILY_BONUS = 1000, MAX_IDMISSION_DAILY_BONUS = 1009;
}
