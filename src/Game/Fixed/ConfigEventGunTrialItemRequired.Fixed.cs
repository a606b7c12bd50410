namespace QProject;

public sealed partial class ConfigEventGunTrialItemRequired
{
    public ConfigEventGunTrialItemRequiredRecord? GetRecordByIndex(ushort RandId) =>
        FindRecordByIndex(nameof(ConfigEventGunTrialItemRequiredRecord.RandId), RandId);
}
