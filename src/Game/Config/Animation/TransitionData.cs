namespace QProject;

public sealed partial class TransitionData : GConfigDataTable<TransitionDataRecord>
{
    protected override void OnDataLoaded() => RebuildIndexField<int>(nameof(TransitionDataRecord.id));
}
