namespace QProject;

/// <summary>The tables of a kind of offer: the offers, their packs, and the contents of the packs.</summary>
public sealed record PackTables(ConfigRecommend Offers, ConfigRecommendPack Packs, ConfigRecommendPackItem Items)
{
    /// <summary>Returns the packs of an offer by its id.</summary>
    public List<RecommendPackRecord> GetPacks(int offer) => Packs.GetListConfigByType(offer);

    public List<RecommendPackItemRecord> GetItems(RecommendPackRecord pack) => Items.GetListItemByPackID(pack.index);
}
