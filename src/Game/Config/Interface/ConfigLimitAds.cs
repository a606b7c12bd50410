namespace QProject;

/// <summary>Limits on advertising.</summary>
public sealed class ConfigLimitAds : GConfigDataTable<LimitAdsRecord>
{
    protected override void OnDataLoaded() => RebuildIndexField<int>(nameof(LimitAdsRecord.adsLimitID));

    public LimitAdsRecord? GetIDAdsRecords(int adsLimitID) => FindRecordByIndex(nameof(LimitAdsRecord.adsLimitID), adsLimitID);

    /// <summary>Returns 0 for a limit that is not in the table.</summary>
    public int GetLimitAdsByID(int adsLimitID) => GetIDAdsRecords(adsLimitID)?.adsLimitValue ?? 0;
}
