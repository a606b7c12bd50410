namespace QProject;

public sealed partial class ConfigZombieTargetPos
{
    public ConfigZombieTargetPosRecord? GetRecordById(int id) => FindRecordByIndex(nameof(ConfigZombieTargetPosRecord.Id), id);
}
