namespace QProject;

public sealed class ConfigVictim : GConfigDataTable<ConfigVictimRecord>
{
    protected override void OnDataLoaded() => RebuildIndexField<int>(nameof(ConfigVictimRecord.Id));

    public ConfigVictimRecord? GetRecordById(int id) => FindRecordByIndex(nameof(ConfigVictimRecord.Id), id);

    public ConfigVictimRecord? GetRecordByName(string name) => records.Find(victim => victim.Name == name);
}
