namespace QProject;

/// <summary>The packs of one kind of offer.</summary>
public sealed class ConfigRecommendPack : GConfigDataTable<RecommendPackRecord>
{
    protected override void OnDataLoaded() => RebuildIndexField<byte>(nameof(RecommendPackRecord.index));

    public RecommendPackRecord? GetConfigByIndex(byte index) => FindRecordByIndex(nameof(RecommendPackRecord.index), index);

    /// <summary>-1 for a product that no pack sells.</summary>
    public int GetPackIndexByPurchaseID(int purchaseId) => records.Find(pack => pack.purchaseId == purchaseId)?.index ?? -1;

    public int GetNumOfPack(int type) => GetListConfigByType(type).DistinctBy(pack => pack.index).Count();

    public List<RecommendPackRecord> GetListConfigByType(int type) => records.FindAll(pack => pack.promoType == type);

    public List<RecommendPackRecord> GetAllConfig() => records;
}
