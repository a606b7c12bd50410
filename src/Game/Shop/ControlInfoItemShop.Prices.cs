using System.Globalization;

namespace QProject;

/// <summary>What things cost, and the numbers behind the bars.</summary>
public sealed partial class ControlInfoItemShop
{
    /// <summary>The order in which the levels of a gun list its numbers.</summary>
    public enum GunAttribute { DMG = 0, ACC = 1, RATE = 2, RELOAD = 3, FATAL = 4 }

    /// <param name="Currency">Unknown for pieces of the gun, which are no money.</param>
    readonly record struct Price(int Amount, PriceType Currency)
    {
        /// <summary>In the gun tables everything but cash stands for gold.</summary>
        public Price(int amount, byte type)
            : this(amount, type == (byte)PriceType.PriceTypeGame ? PriceType.PriceTypeGame : PriceType.PriceTypePay) { }
    }

    /// <summary>The level that the player owns, with the stars that the skin adds if they are asked for.</summary>
    public int GetLevelItem(bool buffStar) => itemConfig is { } gun
        ? QUtil.GetLevelItem(gun.idItem) + (buffStar ? GunSkinManager.instance.GetBuffStarLevel(gun.idItem) : 0)
        : DataPlayerDefault.Default_LevelGun;

    static UpgradeWeaponRecord? RowOf(ItemConfig gun, int level) =>
        Tables.configUpgradeItem.GetConfigByIdLevel(gun.idItem, level);

    static Price UnlockPrice(ItemConfig gun) =>
        new(Game.IsGunSale(gun.idItem) ? gun.priceSale : gun.priceUnlock, gun.priceTypeUnlock);

    /// <summary>
    /// Price of the gun in cash, or, once it is owned, of its next level. A gun that is made of pieces also gets better by
    /// them.
    /// </summary>
    static Price GetCurPrice(ItemConfig gun)
    {
        if (!Game.CheckHaveGun(gun.idItem))
            return new Price(gun.price, gun.priceType);
        int level = QUtil.GetLevelItem(gun.idItem);
        var row = RowOf(gun, level + 1) ?? RowOf(gun, level);
        return IsMadeOfPieces(gun) ? new Price(row?.price ?? 0, PriceType.Unknown) : new Price(row?.price ?? 0, row?.priceType ?? 0);
    }

    /// <summary>Price of a magazine of bullets; below 0 none can be had.</summary>
    static Price GetCurAmmoPrice(ItemConfig gun) => RowOf(gun, QUtil.GetLevelItem(gun.idItem)) is { } row
        ? new Price(row.ammoPrice, row.ammoPriceType)
        : new Price(-1, PriceType.PriceTypePay);

    /// <param name="rank">The rank that a level of the gun asks for.</param>
    static bool IsCanUpgradeByRank(ItemConfig gun, int level, out int rank)
    {
        rank = RowOf(gun, level)?.lockUpByRank ?? 0;
        return Game.level >= rank;
    }

    static bool IsMadeOfPieces(ItemConfig gun) => gun.levelUnlock < 0;

    static int PiecesOf(ItemConfig gun) => SkinsOf(gun)?.GetPart(0) ?? 0;

    /// <summary>How many pieces make the gun; null for one that is not made of them.</summary>
    static int? PiecesNeeded(ItemConfig gun) => SkinsOf(gun) != null
        ? Tables.configItemSkin.GetSkinRecord(gun.picName, 0)?.numOfPart
        : null;

    /// <summary>The skin's stars count for the damage alone. They may lead past the levels of the table.</summary>
    void SetValueProgress(CtrProgressItemShop bar, GunAttribute attribute)
    {
        bool isDamage = attribute == GunAttribute.DMG;
        int level = GetLevelItem(isDamage);
        string[] entries = RowOf(itemConfig!, level)?.progressShow.Split(';', StringSplitOptions.RemoveEmptyEntries) ?? [];
        string[] fields = entries.ElementAtOrDefault((int)attribute)?.Split(':') ?? [];
        int Field(int index) => int.TryParse(fields.ElementAtOrDefault(index), CultureInfo.InvariantCulture, out int value) ? value : 0;
        bar.SetValue(Field(0), Field(1), Field(2),
            isDamage ? level - Tables.configUpgradeItem.GetMaxLevelByIdConfig(itemConfig!.idItem) : 0,
            isDamage ? DamageGain(level) : null);
    }

    /// <summary>The bar compares guns; how much harder this one hits after its next level is said in percent.</summary>
    string DamageGain(int level) => RowOf(itemConfig!, level) is { damage: > 0 } now && RowOf(itemConfig!, level + 1) is { } next
        ? $"+{Math.Round(100d * next.damage / now.damage - 100)}%"
        : "";
}
