namespace QProject;

/// <summary>Destinations for zombies with a script.</summary>
public sealed partial class ConfigZombieTargetPos : GConfigDataTable<ConfigZombieTargetPosRecord>
{
    protected override void OnDataLoaded() => RebuildIndexField<int>(nameof(ConfigZombieTargetPosRecord.Id));

    public ConfigZombieTargetPosRecord? GetRecordByName(string name) => records.Find(position => position.Name == name);
}
