namespace QProject;

/// <summary>The packs of one kind of offer.</summary>
public sealed partial class ConfigRecommendPack : GConfigDataTable<RecommendPackRecord>
{
    protected override void OnDataLoaded() => RebuildIndexField<byte>(nameof(RecommendPackRecord.index));

    public RecommendPackRecord? GetConfigByIndex(byte index) => FindRecordByIndex(nameof(RecommendPackRecord.index), index);

    public List<RecommendPackRecord> GetListConfigByType(int type) => records.FindAll(pack => pack.promoType == type);
}
