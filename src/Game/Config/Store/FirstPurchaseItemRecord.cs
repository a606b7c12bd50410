namespace QProject;

/// <summary>An item that the player gets with the first purchase.</summary>
public sealed class FirstPurchaseItemRecord
{
    [Unique] public byte index;

    /// <summary>Name of the boost, if it is one.</summary>
    public string item;

    /// <summary>NONE, GUN, GOLD, CASH, GRENADE, AIDKID or BOOST.</summary>
    public string type;

    /// <summary>The sprite; for a gun also its name.</summary>
    public string icon;
    public int amount;
    public float scale;
}
