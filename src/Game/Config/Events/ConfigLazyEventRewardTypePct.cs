namespace QProject;

public sealed class ConfigLazyEventRewardTypePct : GConfigDataTable<LazyEventDataPercentRewardTypeRecord>
{
    protected override void OnDataLoaded() => RebuildIndexField<int>(nameof(LazyEventDataPercentRewardTypeRecord.index));

    public LazyEventDataPercentRewardTypeRecord? GetRecordByIndex(int index) =>
        FindRecordByIndex(nameof(LazyEventDataPercentRewardTypeRecord.index), index);
}
