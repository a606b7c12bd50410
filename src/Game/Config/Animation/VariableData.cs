namespace QProject;

public sealed partial class VariableData : GConfigDataTable<VariableDataRecord>
{
    protected override void OnDataLoaded() => RebuildIndexField<string>(nameof(VariableDataRecord.name));
}
