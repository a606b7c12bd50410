namespace QProject;

/// <summary>A limit on advertising.</summary>
public sealed class LimitAdsRecord
{
    /// <summary>Which one, of AdsManager's limits.</summary>
    [Unique] public int adsLimitID;
    public int adsLimitValue;
}
