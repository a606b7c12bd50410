namespace QProject;

public sealed partial class ConfigLazyEventRewardValuePct : GConfigDataTable<LazyEventDataPercentRewardValueRecord>
{
    protected override void OnDataLoaded() => RebuildIndexField<int>(nameof(LazyEventDataPercentRewardValueRecord.index));
}
