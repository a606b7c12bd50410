namespace QProject;

public sealed partial class AnimationData
{
    public AnimationDataRecord? GetConfigGunByID(int ID) => FindRecordByIndex(nameof(AnimationDataRecord.id), ID);

    public AnimationDataRecord? GetConfigGunByName(string name) => FindRecordByIndex(nameof(AnimationDataRecord.name), name);

    public List<AnimationDataRecord> GetListRecord() => [.. records];
}
