namespace QProject;

/// <summary>Animation clips of a kind of zombie.</summary>
public sealed partial class AnimationData : GConfigDataTable<AnimationDataRecord>
{
    protected override void OnDataLoaded()
    {
        RebuildIndexField<int>(nameof(AnimationDataRecord.id));
        RebuildIndexField<string>(nameof(AnimationDataRecord.name));
    }
}
