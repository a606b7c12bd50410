namespace QProject;

/// <summary>Icons that are always on the world map.</summary>
public sealed class ConfigDefaultIcon : GConfigDataTable<DefaultIconConfig>
{
    protected override void OnDataLoaded() => RebuildIndexField<byte>(nameof(DefaultIconConfig.id));

    public DefaultIconConfig? GetConfigByID(byte id) => FindRecordByIndex(nameof(DefaultIconConfig.id), id);

    public List<DefaultIconConfig> GetAllConfig() => records;
}
