using Morvane.Engine;

namespace QProject;

public sealed partial class QSystem
{
    /// <summary>
    /// Refills a magazine from the reserve, and returns the number of bullets in it; 0
    /// if the player has no reserve for the gun.
    /// </summary>
    public int ReloadAmmo(int currentBullet, int clipSize, int idGun)
    {
        if (!userData.ammoInventory.TryGetValue(idGun, out int reserve))
            return 0;
        int bullets = currentBullet + reserve;
        userData.ammoInventory[idGun] = Math.Max(0, bullets - clipSize);
        Raise(AmmoChange);
        return Math.Min(bullets, clipSize);
    }

    public void AddBulletGun(int idGun, int bulletAdd)
    {
        userData.ammoInventory[idGun] = AddClamped(GetCurBulletGun(idGun), bulletAdd);
        Raise(AmmoChange);
    }

    /// <summary>Returns the bullets in the reserve of a gun, without those in its magazine.</summary>
    public int GetCurBulletGun(int idGun) => userData.ammoInventory.GetValueOrDefault(idGun);

    /// <summary>Whether the player can afford a magazine of bullets.</summary>
    public bool CheckCanBuySomeBullet(int idItem) =>
        GetCurrentGunRow(idItem) is { } gun && gun.ammoPrice <= GetBalance(GetCurrency(gun.ammoPriceType));

    /// <summary>Buys a magazine of bullets for the reserve.</summary>
    public void BuySomeBullet(int idItem)
    {
        if (GetCurrentGunRow(idItem) is not { } gun)
            return;
        var currency = GetCurrency(gun.ammoPriceType);
        int price = AreArrowsFree ? 0 : gun.ammoPrice;
        if (GetBalance(currency) < price)
        {
            ShowNotify(TextId.CannotAfford);             // a dialog would take the mouse, and the zombies keep attacking
            return;
        }
        Pay(price, currency);
        string name = Tables.configItem.GetPicNameFromID(idItem) ?? "";
        if (currency == PriceType.PriceTypePay && isSpentGoldSuccess)
            trackingManager.OrNull()?.SpentGold("BuyBullet", $"Gun{name}-{gun.clipSize}bullets", gun.ammoPrice);
        AddBulletGun(idItem, gun.clipSize);
        trackingManager.OrNull()?.AmmoPurchased(gun);
        ReportPurchase(DNATransactionBuy.BULLETS, new(DNAPackageType.ITEM, $"Ammo_{name}", "PREMIUM", gun.clipSize),
            DNAPackageReward.FromPrice(currency, gun.ammoPrice));
        PlayerActions.BulletsBought(idItem);
    }

    /// <summary>Whether arrows are free. In a crossbow battle they were paid with tickets before it started.</summary>
    bool AreArrowsFree => gameCurState == GameState.GAME_STATE_ACTION_PHRASE && Mode.LendsArrows;

    UpgradeWeaponRecord? GetCurrentGunRow(int gun) => GetGunRow(gun, CheckHaveGun(gun) ? QUtil.GetLevelItem(gun) : 1);

    /// <summary>In the gun tables, every currency except cash means gold.</summary>
    static PriceType GetCurrency(byte priceType) =>
        priceType == (byte)PriceType.PriceTypeGame ? PriceType.PriceTypeGame : PriceType.PriceTypePay;
}
