namespace QProject;

/// <summary>A product for which a live event gives another pack.</summary>
/// <param name="index">The pack, by the number of the product that usually sells it.</param>
/// <param name="iap">The product's name in stores.</param>
public sealed record EventBundleIAPInfoLite(int index, string? iap);
