namespace QProject;

/// <summary>A gun as the shop knows it.</summary>
public sealed class ItemConfig : IGunRow
{
    /// <summary>A <see cref="GunInfos.GUNID"/>.</summary>
    [Unique] public int idItem;

    /// <summary>Text id of the gun's name.</summary>
    public ushort idName;

    /// <summary>The rank from which it can be bought; below 0 for a gun that is made from pieces.</summary>
    public short levelUnlock;

    /// <summary>The name by which pictures, skins and the player's record know the gun.</summary>
    [Unique] public string picName;
    public ushort maxDMG, maxACC, maxCLIP, range, stability, zoomSight, recoil;
    public bool shootType;
    public int price;

    /// <summary>A <see cref="PriceType"/>.</summary>
    public byte priceType;

    /// <summary>Takes the place of <see cref="priceUnlock"/> while the gun is on sale.</summary>
    public ushort priceSale;

    /// <summary>Other than 0 for a gun of a new player: 2 and 3 lie in the two slots.</summary>
    public byte isDefault;

    /// <summary>Text id of the description.</summary>
    public ushort idDes;

    /// <summary>What it costs before its level is reached.</summary>
    public ushort priceUnlock;
    public byte priceTypeUnlock;

    /// <summary>Milliseconds.</summary>
    public int timeReload;

    /// <summary>Factor on the power figure, in thousandths.</summary>
    public int powerRate;
    public int goldSkinTotalPieces;

    /// <summary>Shots in a magazine, with what the skin in use adds.</summary>
    public ushort clipSize => (ushort)(maxCLIP + (Tables.configItemSkin.GetSkinInUse(picName)?.clipSizeExt ?? 0));

    int IGunRow.Id => idItem;

    string IGunRow.Picture => picName;

    int IGunRow.UnlockLevel => levelUnlock;

    bool IGunRow.IsStartingGun => isDefault != 0;
}
