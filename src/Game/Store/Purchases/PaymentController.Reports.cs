using Morvane.Engine;
using static QProject.TrackingManager;

namespace QProject;

// Granting the contents of purchases, and reporting them to analytics.
public sealed partial class PaymentController
{
    static TrackingManager? Tracking => Game.trackingManager.OrNull();

    void Give(Purchase purchase, IEnumerable<Reward> rewards, GoldReceivedSource source)
    {
        List<Reward> things = [.. rewards];
        Give(things, $"PROMO_PACK_{purchase.Product?.item}", source);
        purchase.HasGiven |= things.Count > 0;
        purchase.Received.AddRange(things.Select(ToReportEntry).OfType<DNAPackageReward>());
        crtResourceAddCounter++;
    }

    /// <param name="offer">Source of guns in the reports.</param>
    static void Give(List<Reward> things, string offer, GoldReceivedSource source)
    {
        Game.Give(things, "purchase");
        foreach (var (kind, id, amount) in things)
            switch (kind)
            {
                case RewardKind.Gold:
                    Game.IncreaseTrackingTotalGoldsReceive(amount);
                    Tracking?.LogGA_SourceGold(amount, GAGameLocation.SHOP);
                    Tracking?.LogFBReceiveGold(source, amount);
                    break;
                case RewardKind.Cash:
                    Game.IncreaseTrackingTotalCashesReceive(amount);
                    Tracking?.LogGA_SourceCash(amount, GAGameLocation.SHOP);
                    break;
                case RewardKind.Grenades: Game.IncreaseTrackingTotalGrenadesReceive(amount); break;
                case RewardKind.AidKits: Game.IncreaseTrackingTotalAidKitReceive(amount); break;
                case RewardKind.StockedGun: Tracking?.LogFBBuyGun(NameOfGun(id), offer, "MONEYS", 0, false); break;
            }
    }

    static string NameOfGun(int gun) => Tables.configItem.GetPicNameFromID(gun) ?? "";

    /// <summary>Returns the line for a reward in the report; null for skins and gloves, which have none.</summary>
    static DNAPackageReward? ToReportEntry(Reward reward) => reward.Kind switch
    {
        RewardKind.Gold => DNAPackageReward.Money(PriceType.PriceTypePay, reward.Amount),
        RewardKind.Cash => DNAPackageReward.Money(PriceType.PriceTypeGame, reward.Amount),
        RewardKind.Grenades => Item("Grenades", reward.Amount),
        RewardKind.AidKits => Item("AidKit", reward.Amount),
        RewardKind.Boost => Item(Game.GetBoostName(reward.Id), reward.Amount),
        RewardKind.StockedGun => Item($"Weapon_{NameOfGun(reward.Id)}", 1),
        _ => null,
    };

    static DNAPackageReward Item(string name, int amount) => new(DNAPackageType.ITEM, name, "PREMIUM", amount);
}
