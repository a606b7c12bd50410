namespace QProject;

// Callers outside the game rely on these names.
public sealed partial class ConfigLazyEventRewardTypePct
{
    public LazyEventDataPercentRewardTypeRecord? GetRecordByIndex(int index) =>
        FindRecordByIndex(nameof(LazyEventDataPercentRewardTypeRecord.index), index);
}
