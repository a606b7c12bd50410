namespace QProject;

static class BoostItemsExtensions
{
    /// <summary>Boosts that are owned forever once bought, and can be lent before that. The others are consumed.</summary>
    public static readonly BoostItems[] Lendable =
        [BoostItems.NeverReload, BoostItems.NeverRepair, BoostItems.NoLimitBullet, BoostItems.DoubleGold];

    public static bool IsLendable(this BoostItems boost) => Lendable.Contains(boost);

    /// <summary>Whether the store sells the boost. Double experience is not sold, because nothing counts experience.</summary>
    public static bool IsSold(this BoostItems boost) => boost != BoostItems.DoubleXP;
}
