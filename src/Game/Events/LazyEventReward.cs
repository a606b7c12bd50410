namespace QProject;

/// <summary>A reward that was drawn from a crate.</summary>
/// <param name="rewardId">A <see cref="LazyEventRewardEnum"/>.</param>
public sealed record LazyEventReward(int rewardId, int amount);
