namespace QProject;

/// <summary>Something that a live event sells.</summary>
/// <param name="iap">The product's name in stores.</param>
/// <param name="price">US dollars.</param>
/// <param name="rewardType">The word for what it gives.</param>
/// <param name="rewardValue">How much of it, or which one.</param>
public sealed record EventBundleIAPInfo(int index, string? iap, float price, string? rewardType, int rewardValue);
