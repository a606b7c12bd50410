namespace QProject;

public sealed class ConfigZombieTargetPos : GConfigDataTable<ConfigZombieTargetPosRecord>
{
    protected override void OnDataLoaded() => RebuildIndexField<int>(nameof(ConfigZombieTargetPosRecord.Id));

    public ConfigZombieTargetPosRecord? GetRecordById(int id) => FindRecordByIndex(nameof(ConfigZombieTargetPosRecord.Id), id);

    public ConfigZombieTargetPosRecord? GetRecordByName(string name) => records.Find(place => place.Name == name);
}
