namespace QProject;

// Callers outside the game rely on these names.
public sealed partial class ConfigZombieTargetPos
{
    public ConfigZombieTargetPosRecord? GetRecordById(int id) => FindRecordByIndex(nameof(ConfigZombieTargetPosRecord.Id), id);
}
