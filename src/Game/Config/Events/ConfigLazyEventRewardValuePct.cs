namespace QProject;

public sealed class ConfigLazyEventRewardValuePct : GConfigDataTable<LazyEventDataPercentRewardValueRecord>
{
    protected override void OnDataLoaded() => RebuildIndexField<int>(nameof(LazyEventDataPercentRewardValueRecord.index));

    public LazyEventDataPercentRewardValueRecord? GetRecordByIndex(int index) =>
        FindRecordByIndex(nameof(LazyEventDataPercentRewardValueRecord.index), index);
}
