namespace QProject;

/// <summary>A gun of the sniper missions. The columns are those of <see cref="ItemConfig"/>.</summary>
public sealed class ItemConfigSniper : IGunRow
{
    [Unique] public int idItem;
    public ushort idName;
    public byte levelUnlock;
    [Unique] public string picName;
    public ushort maxDMG, maxACC, maxCLIP, range, stability, zoomSight, recoil;
    public bool shootType;
    public int price;
    public byte priceType;
    public ushort priceSale;
    public byte isDefault;
    public ushort idDes, priceUnlock;
    public byte priceTypeUnlock;
    public int timeReload, powerRate, totalPieces;

    int IGunRow.Id => idItem;

    string IGunRow.Picture => picName;

    int IGunRow.UnlockLevel => levelUnlock;

    bool IGunRow.IsStartingGun => isDefault != 0;
}
