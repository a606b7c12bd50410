namespace QProject;

/// <summary>Positions of the victims in sniper missions.</summary>
public sealed partial class ConfigVictimOnMap : GConfigDataTable<ConfigVictimOnMapRecord>
{
    protected override void OnDataLoaded() => RebuildIndexField<int>(nameof(ConfigVictimOnMapRecord.Id));

    public List<ConfigVictimOnMapRecord> GetRecordByMission(int missionid) =>
        records.FindAll(victim => victim.MissionId == missionid);
}
