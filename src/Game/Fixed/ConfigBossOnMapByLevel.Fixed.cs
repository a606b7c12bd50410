namespace QProject;

// Callers outside the game rely on these names.
public sealed partial class ConfigBossOnMapByLevel
{
    public BossOnMapByLevelConfig? GetConfigByLevel(byte level) => FindRecordByIndex(nameof(BossOnMapByLevelConfig.level), level);
}
