namespace QProject;

public sealed class ConfigVictimOnMap : GConfigDataTable<ConfigVictimOnMapRecord>
{
    protected override void OnDataLoaded() => RebuildIndexField<int>(nameof(ConfigVictimOnMapRecord.Id));

    public ConfigVictimOnMapRecord? GetRecordById(int id) => FindRecordByIndex(nameof(ConfigVictimOnMapRecord.Id), id);

    public List<ConfigVictimOnMapRecord> GetRecordByMission(int missionid) =>
        records.FindAll(victim => victim.MissionId == missionid);
}
