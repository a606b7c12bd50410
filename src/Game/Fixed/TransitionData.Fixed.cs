namespace QProject;

public sealed partial class TransitionData
{
    public TransitionDataRecord? GetConfigGunByID(int ID) => FindRecordByIndex(nameof(TransitionDataRecord.id), ID);

    public List<TransitionDataRecord> GetListRecord() => [.. records];
}
