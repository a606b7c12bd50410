namespace QProject;

/// <summary>Places on the world map for missions and other icons.</summary>
public sealed class ConfigPosition : GConfigDataTable<PositionConfig>
{
    protected override void OnDataLoaded() => RebuildIndexField<byte>(nameof(PositionConfig.idPosition));

    public PositionConfig? GetConfigByID(byte idPosition) => FindRecordByIndex(nameof(PositionConfig.idPosition), idPosition);
}
