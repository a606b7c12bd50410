namespace QProject;

/// <summary>A product that a live event sells.</summary>
/// <param name="iap">The product's id in stores.</param>
/// <param name="price">Price in US dollars.</param>
/// <param name="rewardType">Name of the kind of reward.</param>
/// <param name="rewardValue">Amount or id of the reward.</param>
public sealed record EventBundleIAPInfo(int index, string? iap, float price, string? rewardType, int rewardValue);
