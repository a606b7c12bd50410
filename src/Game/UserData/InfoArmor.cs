namespace QProject;

/// <summary>One armour that the player owns.</summary>
public sealed class InfoArmor
{
    /// <summary>Upgrade level, 1 when granted.</summary>
    public int level;
    /// <summary>Armour points left.</summary>
    public int durability;
}
