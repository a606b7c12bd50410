namespace QProject;

/// <summary>A limit on advertising.</summary>
public sealed class LimitAdsRecord
{
    /// <summary>An <see cref="AdsManager.LIMITADS"/>.</summary>
    [Unique] public int adsLimitID;
    public int adsLimitValue;
}
