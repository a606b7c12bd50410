namespace QProject;

public sealed partial class ConfigLazyEventRewardValuePct
{
    public LazyEventDataPercentRewardValueRecord? GetRecordByIndex(int index) =>
        FindRecordByIndex(nameof(LazyEventDataPercentRewardValueRecord.index), index);
}
