namespace QProject;

/// <summary>Something that fell out of a crate.</summary>
/// <param name="rewardId">A <see cref="LazyEventRewardEnum"/>.</param>
public sealed record LazyEventReward(int rewardId, int amount);
