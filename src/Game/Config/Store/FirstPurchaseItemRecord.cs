namespace QProject;

/// <summary>A thing that comes with a player's first purchase.</summary>
public sealed class FirstPurchaseItemRecord
{
    [Unique] public byte index;

    /// <summary>Which boost.</summary>
    public string item;

    /// <summary>NONE, GUN, GOLD, CASH, GRENADE, AIDKID or BOOST.</summary>
    public string type;

    /// <summary>The sprite; for a gun also its name.</summary>
    public string icon;
    public int amount;
    public float scale;
}
