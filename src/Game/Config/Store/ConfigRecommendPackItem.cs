namespace QProject;

/// <summary>The contents of the packs of one kind of offer.</summary>
public sealed partial class ConfigRecommendPackItem : GConfigDataTable<RecommendPackItemRecord>
{
    protected override void OnDataLoaded() => RebuildIndexField<byte>(nameof(RecommendPackItemRecord.index));

    public List<RecommendPackItemRecord> GetListItemByPackID(int packID) => records.FindAll(item => item.packID == packID);
}
