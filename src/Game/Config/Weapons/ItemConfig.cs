namespace QProject;

/// <summary>A gun in the shop.</summary>
public sealed class ItemConfig : IGunRow
{
    /// <summary>A <see cref="GunInfos.GUNID"/>.</summary>
    [Unique] public int idItem;

    /// <summary>Text id of the gun's name.</summary>
    public ushort idName;

    /// <summary>The rank from which it can be bought; below 0 for a gun that is made from pieces.</summary>
    public short levelUnlock;

    /// <summary>Name of the gun in sprites, skins and the player's record.</summary>
    [Unique] public string picName;
    public ushort maxDMG, maxACC, maxCLIP, range, stability, zoomSight, recoil;
    public bool shootType;
    public int price;

    /// <summary>A <see cref="PriceType"/>.</summary>
    public byte priceType;

    /// <summary>Replaces <see cref="priceUnlock"/> while the gun is on sale.</summary>
    public ushort priceSale;

    /// <summary>Not 0 for the guns of a new player. 2 and 3 are equipped in the first and second slot.</summary>
    public byte isDefault;

    /// <summary>Text id of the description.</summary>
    public ushort idDes;

    /// <summary>The price before the required rank is reached.</summary>
    public ushort priceUnlock;
    public byte priceTypeUnlock;

    /// <summary>Milliseconds.</summary>
    public int timeReload;

    /// <summary>Factor on the gun's power rating, in thousandths.</summary>
    public int powerRate;
    public int goldSkinTotalPieces;

    /// <summary>Magazine size, including the bonus of the skin in use.</summary>
    public ushort clipSize => (ushort)(maxCLIP + (Tables.configItemSkin.GetSkinInUse(picName)?.clipSizeExt ?? 0));

    int IGunRow.Id => idItem;

    string IGunRow.Picture => picName;

    int IGunRow.UnlockLevel => levelUnlock;

    bool IGunRow.IsStartingGun => isDefault != 0;
}
