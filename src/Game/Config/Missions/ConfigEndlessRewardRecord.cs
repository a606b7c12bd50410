namespace QProject;

/// <summary>Gold and cash for reaching a wave of the endless mode for the first time.</summary>
public sealed class ConfigEndlessRewardRecord
{
    /// <summary>Every fifth wave up to 45.</summary>
    [Unique] public int Wave;

    public int FirstRewardGold;
    public int RewardCash;
}
