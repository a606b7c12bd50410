namespace QProject;

/// <summary>
/// An upgrade level, which is the same for every armour. The row of level 0 contains what
/// each level past the end of the table adds.
/// </summary>
public sealed class ConfigUpgradeArmorRecord
{
    /// <summary>The values of <see cref="priceType"/>.</summary>
    public const byte Cash = 0, Gold = 1;

    [Unique] public int level;
    public byte treeUpgrade;

    /// <summary>Added to the armour's own points.</summary>
    public int valueArmor;

    /// <summary>Percentage of the damage that the armour absorbs.</summary>
    public int percentReduce;
    public byte priceType;
    public int price;

    public ConfigUpgradeArmorRecord Clone() => (ConfigUpgradeArmorRecord)MemberwiseClone();
}
