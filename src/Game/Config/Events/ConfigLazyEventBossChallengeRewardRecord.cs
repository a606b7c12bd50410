namespace QProject;

/// <summary>A rank of the boss challenge. The scores rise from row to row.</summary>
public sealed class ConfigLazyEventBossChallengeRewardRecord
{
    [Unique] public ushort RankId;

    /// <summary>The score that reaches it.</summary>
    public int Score;
    public ushort RewardId;
    public int Number;
}
