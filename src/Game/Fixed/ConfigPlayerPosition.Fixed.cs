namespace QProject;

public sealed partial class ConfigPlayerPosition
{
    public ConfigPlayerPositionRecord? GetConfigPlayerPosRecordById(ushort id) =>
        FindRecordByIndex(nameof(ConfigPlayerPositionRecord.PlayerPosId), id);
}
