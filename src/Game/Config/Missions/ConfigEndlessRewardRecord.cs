namespace QProject;

/// <summary>What reaching a wave of the endless mode pays.</summary>
public sealed class ConfigEndlessRewardRecord
{
    /// <summary>Every fifth, up to 45.</summary>
    [Unique] public int Wave;

    /// <summary>Paid the first time.</summary>
    public int FirstRewardGold;
    public int RewardCash;
}
