namespace QProject;

/// <summary>Armour that the player can wear. Its upgrades are in <see cref="ConfigUpgradeArmor"/>.</summary>
public sealed class ConfigPlayerArmorRecord
{
    [Unique] public int ID;
    public string name;
    public int price, iTypePrice;

    /// <summary>Armour points without upgrades.</summary>
    public int armor;
    public string image;
    public int treeUpgrade;

    static ConfigUpgradeArmor Upgrades => Tables.configUpgradeArmor;

    public ConfigUpgradeArmorRecord? GetInfoUpgradeArmor(int level) =>
        Upgrades.ContainsLevel(level) ? Upgrades.GetConfig(level) : null;

    public int GetTotalArmor(int level) => armor + (GetInfoUpgradeArmor(level)?.valueArmor ?? 0);

    public int GetMaxLevelUpgrade() => Upgrades.GetMaxLevel();

    /// <summary>Returns the price of a full repair.</summary>
    public int GoldRepair(int currentDurability, int level) =>
        DataPlayerDefault.GOLD_REPAIR_ARMOR * (GetTotalArmor(level) - currentDurability);

    public ConfigUpgradeArmorRecord? GetConfig(int curentlevel) => Upgrades.GetConfig(curentlevel);

    /// <summary>Whether the player can pay for the next level. If not, a dialog offers what is missing.</summary>
    public bool CanUpgrade(int level) => level < GetMaxLevelUpgrade() && GetConfig(level) is { } step && step.priceType switch
    {
        ConfigUpgradeArmorRecord.Cash => Game.CanPay(step.price, PriceType.PriceTypeGame),
        ConfigUpgradeArmorRecord.Gold => Game.CanPay(step.price, PriceType.PriceTypePay),
        _ => false,
    };
}
