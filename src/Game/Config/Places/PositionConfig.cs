namespace QProject;

/// <summary>A place on the world map at which something can be offered.</summary>
public sealed class PositionConfig
{
    [Unique] public byte idPosition;
    public byte Pos;
    public string type;

    /// <summary>The scene in which battles at this place are fought.</summary>
    public ushort idScene;

    /// <summary>Text id of the place's name.</summary>
    public ushort nameIDAtPos;
    public string picAtPos, highlight;
    [Blank(0)] public float highlightPosX, highlightPosY;
}
