namespace QProject;

public sealed partial class ConfigTriggerMission
{
    public TriggerMissionRecord? GetConfigByIndex(byte index) => FindRecordByIndex(nameof(TriggerMissionRecord.index), index);

    public List<TriggerMissionRecord> GetListItem() => records;
}
