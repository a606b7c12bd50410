namespace QProject;

/// <summary>What a kind of offer consists of: the offers, the packs of each, and what lies in them.</summary>
public sealed record PackTables(ConfigRecommend Offers, ConfigRecommendPack Packs, ConfigRecommendPackItem Items)
{
    /// <summary>The packs of an offer, by the offer's id.</summary>
    public List<RecommendPackRecord> PacksOf(int offer) => Packs.GetListConfigByType(offer);

    public List<RecommendPackItemRecord> ItemsOf(RecommendPackRecord pack) => Items.GetListItemByPackID(pack.index);
}
