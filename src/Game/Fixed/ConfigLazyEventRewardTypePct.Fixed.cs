namespace QProject;

public sealed partial class ConfigLazyEventRewardTypePct
{
    public LazyEventDataPercentRewardTypeRecord? GetRecordByIndex(int index) =>
        FindRecordByIndex(nameof(LazyEventDataPercentRewardTypeRecord.index), index);
}
