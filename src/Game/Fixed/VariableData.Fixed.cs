namespace QProject;

public sealed partial class VariableData
{
    public VariableDataRecord? GetConfigGunByName(string name) => FindRecordByIndex(nameof(VariableDataRecord.name), name);

    public List<VariableDataRecord> GetListRecord() => [.. records];
}
