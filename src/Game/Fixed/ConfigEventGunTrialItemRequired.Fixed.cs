namespace QProject;

// Callers outside the game rely on these names.
public sealed partial class ConfigEventGunTrialItemRequired
{
    public ConfigEventGunTrialItemRequiredRecord? GetRecordByIndex(ushort RandId) =>
        FindRecordByIndex(nameof(ConfigEventGunTrialItemRequiredRecord.RandId), RandId);
}
