namespace QProject;

public sealed partial class StateData : GConfigDataTable<StateDataRecord>
{
    protected override void OnDataLoaded()
    {
        RebuildIndexField<int>(nameof(StateDataRecord.id));
        RebuildIndexField<string>(nameof(StateDataRecord.name));
    }
}
