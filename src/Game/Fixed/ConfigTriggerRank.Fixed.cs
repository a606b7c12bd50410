namespace QProject;

public sealed partial class ConfigTriggerRank
{
    public TriggerRankRecord? GetConfigByIndex(byte index) => FindRecordByIndex(nameof(TriggerRankRecord.index), index);

    public List<TriggerRankRecord> GetListItem() => records;
}
