namespace QProject;

public sealed partial class AnimationData : GConfigDataTable<AnimationDataRecord>
{
    protected override void OnDataLoaded()
    {
        RebuildIndexField<int>(nameof(AnimationDataRecord.id));
        RebuildIndexField<string>(nameof(AnimationDataRecord.name));
    }
}
