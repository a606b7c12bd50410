namespace QProject;

public sealed class VariableData : GConfigDataTable<VariableDataRecord>
{
    protected override void OnDataLoaded() => RebuildIndexField<string>(nameof(VariableDataRecord.name));

    public VariableDataRecord? GetConfigGunByName(string name) => FindRecordByIndex(nameof(VariableDataRecord.name), name);

    public List<VariableDataRecord> GetListRecord() => [.. records];
}
