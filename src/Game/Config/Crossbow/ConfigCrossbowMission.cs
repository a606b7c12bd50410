namespace QProject;

/// <summary>The targets of the crossbow trials.</summary>
public sealed class ConfigCrossbowMission() : GConfigDataTable<ConfigCrossbowMissionRecord>("ConfigTargetObjectOnMap")
{
    protected override void OnDataLoaded() => ForEachRow(target => target.ParseData());

    public List<ConfigCrossbowMissionRecord> GetRecordsByMission(int designid) =>
        records.FindAll(target => target.DesignId == designid);
}
