namespace QProject;

/// <summary>A level of every armour. The row of level 0 holds what each level past the last written one adds.</summary>
public sealed class ConfigUpgradeArmorRecord
{
    /// <summary>The values of <see cref="priceType"/>.</summary>
    public const byte Cash = 0, Gold = 1;

    [Unique] public int level;
    public byte treeUpgrade;

    /// <summary>Points on top of the armour's own.</summary>
    public int valueArmor;

    /// <summary>Percent of a blow that the armour takes.</summary>
    public int percentReduce;
    public byte priceType;
    public int price;

    public ConfigUpgradeArmorRecord Clone() => (ConfigUpgradeArmorRecord)MemberwiseClone();
}
