namespace QProject;

// Callers outside the game rely on these names.
public sealed partial class ConfigLazyEventRewardValuePct
{
    public LazyEventDataPercentRewardValueRecord? GetRecordByIndex(int index) =>
        FindRecordByIndex(nameof(LazyEventDataPercentRewardValueRecord.index), index);
}
