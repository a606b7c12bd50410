namespace QProject;

/// <summary>A place on the world map for missions and other icons.</summary>
public sealed class PositionConfig
{
    [Unique] public byte idPosition;
    /// <summary>Number of the place on the map. Without its last digit it is the number of the area.</summary>
    public byte Pos;
    public string type;

    /// <summary>The scene for battles at this place.</summary>
    public ushort idScene;

    /// <summary>Text id of the place's name.</summary>
    public ushort nameIDAtPos;
    /// <summary>Picture of the place, and the background that marks it on the map.</summary>
    public string picAtPos, highlight;
    [Blank(0)] public float highlightPosX, highlightPosY;
}
