namespace QProject;

// Callers outside the game rely on these names.
public sealed partial class ConfigPlayerPosition
{
    public ConfigPlayerPositionRecord? GetConfigPlayerPosRecordById(ushort id) =>
        FindRecordByIndex(nameof(ConfigPlayerPositionRecord.PlayerPosId), id);
}
