namespace QProject;

public sealed class ConfigBossOnMapByLevel() : GConfigDataTable<BossOnMapByLevelConfig>("ConfigMapIconByXP")
{
    protected override void OnDataLoaded() => RebuildIndexField<byte>(nameof(BossOnMapByLevelConfig.level));

    public BossOnMapByLevelConfig? GetConfigByLevel(byte level) => FindRecordByIndex(nameof(BossOnMapByLevelConfig.level), level);
}
