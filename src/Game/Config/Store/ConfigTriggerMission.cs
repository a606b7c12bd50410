namespace QProject;

public sealed class ConfigTriggerMission : GConfigDataTable<TriggerMissionRecord>
{
    protected override void OnDataLoaded() => RebuildIndexField<byte>(nameof(TriggerMissionRecord.index));

    public TriggerMissionRecord? GetConfigByIndex(byte index) => FindRecordByIndex(nameof(TriggerMissionRecord.index), index);

    public List<TriggerMissionRecord> GetListItem() => records;
}
