namespace QProject;

public sealed partial class ConfigTriggerMission : GConfigDataTable<TriggerMissionRecord>
{
    protected override void OnDataLoaded() => RebuildIndexField<byte>(nameof(TriggerMissionRecord.index));
}
