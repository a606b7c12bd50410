namespace QProject;

public sealed partial class ConfigBossOnMapByLevel
{
    public BossOnMapByLevelConfig? GetConfigByLevel(byte level) => FindRecordByIndex(nameof(BossOnMapByLevelConfig.level), level);
}
