namespace QProject;

/// <summary>Conditions that end a step of a zombie's script.</summary>
public sealed class ConfigBehaviorTrigger : GConfigDataTable<ConfigBehaviorTriggerRecord>
{
    protected override void OnDataLoaded() => RebuildIndexField<int>(nameof(ConfigBehaviorTriggerRecord.Id));

    public ConfigBehaviorTriggerRecord? GetRecordById(int id) => FindRecordByIndex(nameof(ConfigBehaviorTriggerRecord.Id), id);
}
