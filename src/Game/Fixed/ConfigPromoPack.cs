namespace QProject;

/// <summary>An older form of <see cref="ConfigRecommendPack"/>.</summary>
public sealed class ConfigPromoPack : GConfigDataTable<PromoPackRecord_>
{
    protected override void OnDataLoaded() => RebuildIndexField<byte>(nameof(PromoPackRecord_.index));

    public PromoPackRecord_? GetConfigByIndex(byte index) => FindRecordByIndex(nameof(PromoPackRecord_.index), index);

    /// <summary>Returns -1 if no pack sells the product.</summary>
    public int GetPackIndexByPurchaseID(int purchaseId) => records.Find(pack => pack.purchaseId == purchaseId)?.index ?? -1;

    public int GetNumOfPack(int type) => records.Where(pack => pack.promoType == type).DistinctBy(static pack => pack.index).Count();

    /// <summary>Returns the packs of an offer. In the first offer, pack 0 replaces all others outside Japan and Korea.</summary>
    public List<PromoPackRecord_> GetListConfigByType(int type) =>
        records.FindAll(pack => pack.promoType == type && (type != 0 || (pack.index != 0) == Utils.is_JP_KR()));

    public List<PromoPackRecord_> GetAllConfig() => records;
}
