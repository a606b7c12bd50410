namespace QProject;

// Callers outside the game rely on these names.
public sealed partial class ConfigTriggerRank
{
    public TriggerRankRecord? GetConfigByIndex(byte index) => FindRecordByIndex(nameof(TriggerRankRecord.index), index);

    public List<TriggerRankRecord> GetListItem() => records;
}
