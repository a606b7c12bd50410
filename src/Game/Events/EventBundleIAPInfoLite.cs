namespace QProject;

/// <summary>A product that gives another pack during a live event.</summary>
/// <param name="index">The pack, as the number of the product that usually sells it.</param>
/// <param name="iap">The product's id in stores.</param>
public sealed record EventBundleIAPInfoLite(int index, string? iap);
