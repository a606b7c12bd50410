namespace QProject;

/// <summary>Chances for each kind of reward in an event's crate.</summary>
public sealed partial class ConfigLazyEventRewardTypePct : GConfigDataTable<LazyEventDataPercentRewardTypeRecord>
{
    protected override void OnDataLoaded() => RebuildIndexField<int>(nameof(LazyEventDataPercentRewardTypeRecord.index));
}
