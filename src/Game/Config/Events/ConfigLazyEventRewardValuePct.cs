namespace QProject;

/// <summary>Possible amounts of each reward in an event's crate, with their chances.</summary>
public sealed partial class ConfigLazyEventRewardValuePct : GConfigDataTable<LazyEventDataPercentRewardValueRecord>
{
    protected override void OnDataLoaded() => RebuildIndexField<int>(nameof(LazyEventDataPercentRewardValueRecord.index));
}
