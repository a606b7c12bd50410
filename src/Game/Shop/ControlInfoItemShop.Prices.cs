using System.Globalization;
using Morvane.Engine;

namespace QProject;

// Prices, and the values of the stat bars.
public sealed partial class ControlInfoItemShop
{
    /// <summary>Stats, in the order in which the table lists them for each gun level.</summary>
    public enum GunAttribute { DMG = 0, ACC = 1, RATE = 2, RELOAD = 3, FATAL = 4 }

    /// <param name="Currency">Unknown for pieces of the gun, which are not money.</param>
    readonly record struct Price(int Amount, PriceType Currency)
    {
        /// <summary>In the gun tables, every currency except cash means gold.</summary>
        public Price(int amount, byte type)
            : this(amount, type == (byte)PriceType.PriceTypeGame ? PriceType.PriceTypeGame : PriceType.PriceTypePay) { }
    }

    /// <summary>Returns the level of the gun, on request with the stars that its skin adds.</summary>
    public int GetLevelItem(bool buffStar) => itemConfig is { } gun
        ? QUtil.GetLevelItem(gun.idItem) + (buffStar ? GunSkinManager.instance.GetBuffStarLevel(gun.idItem) : 0)
        : DataPlayerDefault.Default_LevelGun;

    static UpgradeWeaponRecord? GetRow(ItemConfig gun, int level) =>
        Tables.configUpgradeItem.GetConfigByIdLevel(gun.idItem, level);

    static Price GetUnlockPrice(ItemConfig gun) =>
        new(Game.IsGunSale(gun.idItem) ? gun.priceSale : gun.priceUnlock, gun.priceTypeUnlock);

    /// <summary>
    /// Returns the price of the gun in cash, or of its next level if the player owns it. Guns that are made
    /// of pieces are also upgraded with pieces.
    /// </summary>
    static Price GetCurPrice(ItemConfig gun)
    {
        if (!Game.CheckHaveGun(gun.idItem))
            return new Price(gun.price, gun.priceType);
        int level = QUtil.GetLevelItem(gun.idItem);
        var row = GetRow(gun, level + 1) ?? GetRow(gun, level);
        return IsMadeOfPieces(gun) ? new Price(row?.price ?? 0, PriceType.Unknown) : new Price(row?.price ?? 0, row?.priceType ?? 0);
    }

    /// <summary>Returns the price of a magazine of bullets; a negative amount means that none are sold.</summary>
    static Price GetCurAmmoPrice(ItemConfig gun) => GetRow(gun, QUtil.GetLevelItem(gun.idItem)) is { } row
        ? new Price(row.ammoPrice, row.ammoPriceType)
        : new Price(-1, PriceType.PriceTypePay);

    /// <param name="rank">The rank that this level of the gun requires.</param>
    static bool IsCanUpgradeByRank(ItemConfig gun, int level, out int rank)
    {
        rank = GetRow(gun, level)?.lockUpByRank ?? 0;
        return Game.level >= rank;
    }

    static bool IsMadeOfPieces(ItemConfig gun) => gun.levelUnlock < 0;

    /// <summary>Returns the number of pieces that the player has. They are saved as those of skin 0.</summary>
    static int GetPieces(ItemConfig gun) => GetSkins(gun)?.GetPart(0) ?? 0;

    /// <summary>Returns the number of pieces needed for the gun; null if it is not made of pieces.</summary>
    static int? GetRequiredPieces(ItemConfig gun) => GetSkins(gun) != null
        ? Tables.configItemSkin.GetSkinRecord(gun.picName, 0)?.numOfPart
        : null;

    /// <summary>
    /// Shows a stat of the gun in its bar. The stars of the skin only raise the damage. With them the level can
    /// exceed the last one in the table.
    /// </summary>
    void SetValueProgress(CtrProgressItemShop bar, GunAttribute attribute)
    {
        bool isDamage = attribute == GunAttribute.DMG;
        int level = GetLevelItem(buffStar: isDamage);
        string[] entries = GetRow(itemConfig!, level)?.progressShow.Split(';', StringSplitOptions.RemoveEmptyEntries) ?? [];
        string[] fields = entries.ElementAtOrDefault((int)attribute)?.Split(':') ?? [];
        int ParseField(int index) => int.TryParse(fields.ElementAtOrDefault(index), CultureInfo.InvariantCulture, out int value) ? value : 0;
        bar.Show(ParseField(0), ParseField(1), ParseField(2),
            isDamage ? level - Tables.configUpgradeItem.GetMaxLevelByIdConfig(itemConfig!.idItem) : 0,
            isDamage ? GetDamageGain(level) : null);
    }

    /// <summary>
    /// Returns how much more damage the gun does at its next level, in percent. The bar does
    /// not show this, because it compares guns.
    /// </summary>
    string GetDamageGain(int level)
    {
        if (GetRow(itemConfig!, level) is not { damage: > 0 } current || GetRow(itemConfig!, level + 1) is not { } next)
            return "";
        double percent = 100d * next.damage / current.damage - 100;
        double rounded = Math.Round(percent);
        if (rounded == 0)
            rounded = Math.Round(percent, 1);       // from about level 200 on, an upgrade adds only half a percent
        return $"+{rounded.ToString(Language.NumberFormat)}%";
    }
}
