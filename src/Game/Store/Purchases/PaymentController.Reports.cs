using Morvane.Engine;
using static QProject.TrackingManager;

namespace QProject;

// Granting the contents of purchases, and reporting them to analytics.
public sealed partial class PaymentController
{
    static TrackingManager? Tracking => Game.trackingManager.OrNull();

    void Grant(Purchase purchase, IEnumerable<Reward> rewards, GoldReceivedSource source)
    {
        List<Reward> rewardList = [.. rewards];
        Grant(rewardList, $"PROMO_PACK_{purchase.Product?.item}", source);
        purchase.HasGrantedItems |= rewardList.Count > 0;
        purchase.Received.AddRange(rewardList.Select(ToReportEntry).OfType<DNAPackageReward>());
        crtResourceAddCounter++;
    }

    /// <param name="offer">Source of guns in the reports.</param>
    static void Grant(List<Reward> rewardList, string offer, GoldReceivedSource source)
    {
        Game.Grant(rewardList, "purchase");
        foreach (var (kind, id, amount) in rewardList)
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
                case RewardKind.StockedGun: Tracking?.LogFBBuyGun(GetGunName(id), offer, "MONEYS", price: 0, isTrialGun: false); break;
            }
    }

    static string GetGunName(int gun) => Tables.configItem.GetPicNameFromID(gun) ?? "";

    /// <summary>Returns the line for a reward in the report; null for skins and gloves, which have none.</summary>
    static DNAPackageReward? ToReportEntry(Reward reward) => reward.Kind switch
    {
        RewardKind.Gold => DNAPackageReward.FromPrice(PriceType.PriceTypePay, reward.Amount),
        RewardKind.Cash => DNAPackageReward.FromPrice(PriceType.PriceTypeGame, reward.Amount),
        RewardKind.Grenades => Item("Grenades", reward.Amount),
        RewardKind.AidKits => Item("AidKit", reward.Amount),
        RewardKind.Boost => Item(Game.GetBoostName(reward.Id), reward.Amount),
        RewardKind.StockedGun => Item($"Weapon_{GetGunName(reward.Id)}", 1),
        _ => null,
    };

    static DNAPackageReward Item(string name, int amount) => new(DNAPackageType.ITEM, name, "PREMIUM", amount);
}
