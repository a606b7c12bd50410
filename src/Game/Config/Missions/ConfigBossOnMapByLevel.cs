namespace QProject;

/// <summary>Bosses that appear on the world map.</summary>
public sealed partial class ConfigBossOnMapByLevel() : GConfigDataTable<BossOnMapByLevelConfig>("ConfigMapIconByXP")
{
    protected override void OnDataLoaded() => RebuildIndexField<byte>(nameof(BossOnMapByLevelConfig.level));
}
