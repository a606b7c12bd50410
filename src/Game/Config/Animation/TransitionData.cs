namespace QProject;

public sealed class TransitionData : GConfigDataTable<TransitionDataRecord>
{
    protected override void OnDataLoaded() => RebuildIndexField<int>(nameof(TransitionDataRecord.id));

    public TransitionDataRecord? GetConfigGunByID(int ID) => FindRecordByIndex(nameof(TransitionDataRecord.id), ID);

    public List<TransitionDataRecord> GetListRecord() => [.. records];
}
