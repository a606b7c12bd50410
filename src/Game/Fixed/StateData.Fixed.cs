namespace QProject;

public sealed partial class StateData
{
    public StateDataRecord? GetConfigGunByID(int ID) => FindRecordByIndex(nameof(StateDataRecord.id), ID);

    public StateDataRecord? GetConfigGunByName(string name) => FindRecordByIndex(nameof(StateDataRecord.name), name);

    public List<StateDataRecord> GetListRecord() => [.. records];
}
