namespace QProject;

/// <summary>Animation states of a kind of zombie.</summary>
public sealed partial class StateData : GConfigDataTable<StateDataRecord>
{
    protected override void OnDataLoaded()
    {
        RebuildIndexField<int>(nameof(StateDataRecord.id));
        RebuildIndexField<string>(nameof(StateDataRecord.name));
    }
}
