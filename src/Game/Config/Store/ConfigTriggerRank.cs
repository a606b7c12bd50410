namespace QProject;

public sealed class ConfigTriggerRank : GConfigDataTable<TriggerRankRecord>
{
    protected override void OnDataLoaded() => RebuildIndexField<byte>(nameof(TriggerRankRecord.index));

    public TriggerRankRecord? GetConfigByIndex(byte index) => FindRecordByIndex(nameof(TriggerRankRecord.index), index);

    public List<TriggerRankRecord> GetListItem() => records;
}
