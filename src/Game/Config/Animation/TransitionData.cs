namespace QProject;

/// <summary>Transitions between the animation states of a kind of zombie.</summary>
public sealed partial class TransitionData : GConfigDataTable<TransitionDataRecord>
{
    protected override void OnDataLoaded() => RebuildIndexField<int>(nameof(TransitionDataRecord.id));
}
