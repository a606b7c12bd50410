namespace QProject;

public sealed class ConfigEventGunTrialItemRequired : GConfigDataTable<ConfigEventGunTrialItemRequiredRecord>
{
    protected override void OnDataLoaded() => RebuildIndexField<ushort>(nameof(ConfigEventGunTrialItemRequiredRecord.RandId));

    public ConfigEventGunTrialItemRequiredRecord? GetRecordByIndex(ushort RandId) =>
        FindRecordByIndex(nameof(ConfigEventGunTrialItemRequiredRecord.RandId), RandId);

    public List<ConfigEventGunTrialItemRequiredRecord> GetListRank() => records;
}
