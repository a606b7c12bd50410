namespace QProject;

/// <summary>Steps of the scripts that some zombies follow.</summary>
public sealed class ConfigZombieBehavior : GConfigDataTable<ConfigZombieBehaviorRecord>
{
    protected override void OnDataLoaded() => RebuildIndexField<int>(nameof(ConfigZombieBehaviorRecord.Id));

    public ConfigZombieBehaviorRecord? GetRecordById(int id) => FindRecordByIndex(nameof(ConfigZombieBehaviorRecord.Id), id);
}
