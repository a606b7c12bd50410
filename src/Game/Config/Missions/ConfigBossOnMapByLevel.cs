namespace QProject;

public sealed partial class ConfigBossOnMapByLevel() : GConfigDataTable<BossOnMapByLevelConfig>("ConfigMapIconByXP")
{
    protected override void OnDataLoaded() => RebuildIndexField<byte>(nameof(BossOnMapByLevelConfig.level));
}
