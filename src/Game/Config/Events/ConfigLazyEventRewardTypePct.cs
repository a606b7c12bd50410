namespace QProject;

public sealed partial class ConfigLazyEventRewardTypePct : GConfigDataTable<LazyEventDataPercentRewardTypeRecord>
{
    protected override void OnDataLoaded() => RebuildIndexField<int>(nameof(LazyEventDataPercentRewardTypeRecord.index));
}
