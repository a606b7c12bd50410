namespace QProject;

/// <summary>Variables that the conditions of <see cref="TransitionData"/> compare.</summary>
public sealed partial class VariableData : GConfigDataTable<VariableDataRecord>
{
    protected override void OnDataLoaded() => RebuildIndexField<string>(nameof(VariableDataRecord.name));
}
