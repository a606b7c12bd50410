namespace QProject;

/// <summary>Packs that are offered in a range of missions.</summary>
public sealed partial class ConfigTriggerMission : GConfigDataTable<TriggerMissionRecord>
{
    protected override void OnDataLoaded() => RebuildIndexField<byte>(nameof(TriggerMissionRecord.index));
}
