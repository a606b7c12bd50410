namespace QProject;

public sealed class AnimationData : GConfigDataTable<AnimationDataRecord>
{
    protected override void OnDataLoaded()
    {
        RebuildIndexField<int>(nameof(AnimationDataRecord.id));
        RebuildIndexField<string>(nameof(AnimationDataRecord.name));
    }

    public AnimationDataRecord? GetConfigGunByID(int ID) => FindRecordByIndex(nameof(AnimationDataRecord.id), ID);

    public AnimationDataRecord? GetConfigGunByName(string name) => FindRecordByIndex(nameof(AnimationDataRecord.name), name);

    public List<AnimationDataRecord> GetListRecord() => [.. records];
}
