namespace QProject;

/// <summary>An icon that is always on the world map.</summary>
public sealed class DefaultIconConfig
{
    [Unique] public byte id;

    /// <summary>Its icon, by <see cref="IconOnMapUIConfig.iconID"/>.</summary>
    public byte iconID;

    /// <summary>Text id of its name.</summary>
    public short nameMapID;

    /// <summary>Its place, by <see cref="PositionConfig.idPosition"/>.</summary>
    public byte idPosition;
}
