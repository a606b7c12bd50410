namespace QProject;

public sealed class StateData : GConfigDataTable<StateDataRecord>
{
    protected override void OnDataLoaded()
    {
        RebuildIndexField<int>(nameof(StateDataRecord.id));
        RebuildIndexField<string>(nameof(StateDataRecord.name));
    }

    public StateDataRecord? GetConfigGunByID(int ID) => FindRecordByIndex(nameof(StateDataRecord.id), ID);

    public StateDataRecord? GetConfigGunByName(string name) => FindRecordByIndex(nameof(StateDataRecord.name), name);

    public List<StateDataRecord> GetListRecord() => [.. records];
}
