namespace QProject;

/// <summary>A kind of icon on the world map.</summary>
public sealed class IconOnMapUIConfig
{
    [Unique] public byte iconID;

    /// <summary>What a tap does, such as Battle or Shop.</summary>
    public string funcAction;

    /// <summary>E, M and H for missions by difficulty, S for a fixed point, C challenge, SN sniper, AR the fight at home.</summary>
    public string type;
    public string iconName;
}
