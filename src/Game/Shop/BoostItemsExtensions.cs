namespace QProject;

static class BoostItemsExtensions
{
    /// <summary>The boosts that are owned for good once bought, and lent until then; the others are used up.</summary>
    public static readonly BoostItems[] Monitored =
        [BoostItems.NeverReload, BoostItems.NeverRepair, BoostItems.NoLimitBullet, BoostItems.DoubleGold];

    public static bool IsLendable(this BoostItems boost) => Monitored.Contains(boost);

    /// <summary>Nothing counts experience, so nobody should pay for doubling it.</summary>
    public static bool IsSold(this BoostItems boost) => boost != BoostItems.DoubleXP;
}
