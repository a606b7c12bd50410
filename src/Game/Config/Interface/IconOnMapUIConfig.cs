namespace QProject;

/// <summary>A kind of icon on the world map.</summary>
public sealed class IconOnMapUIConfig
{
    [Unique] public byte iconID;

    /// <summary>The method of the map that a click calls, such as Battle or Shop.</summary>
    public string funcAction;

    /// <summary>
    /// E, M and H for missions by difficulty, T for the gun trial, S for the endless mode, C for challenges, SN for the
    /// sniper missions, AR for the fight at home; empty for other places.
    /// </summary>
    public string type;
    public string iconName;
}
