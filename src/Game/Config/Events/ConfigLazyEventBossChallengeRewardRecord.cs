namespace QProject;

/// <summary>A rank of the boss challenge. The rows are sorted by score.</summary>
public sealed class ConfigLazyEventBossChallengeRewardRecord
{
    [Unique] public ushort RankId;

    /// <summary>The score needed to reach it.</summary>
    public int Score;
    public ushort RewardId;
    public int Number;
}
