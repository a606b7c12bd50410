namespace QProject;

public sealed partial class ConfigRecommendPack
{
    /// <summary>Returns -1 if no pack sells the product.</summary>
    public int GetPackIndexByPurchaseID(int purchaseId) => records.Find(pack => pack.purchaseId == purchaseId)?.index ?? -1;

    public int GetNumOfPack(int type) => GetListConfigByType(type).DistinctBy(pack => pack.index).Count();

    public List<RecommendPackRecord> GetAllConfig() => records;
}
