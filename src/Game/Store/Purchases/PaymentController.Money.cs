using Morvane.Engine;
using static QProject.TrackingManager;

namespace QProject;

// Packs of gold and cash. Some can only be bought a few times, others pay again on each of the next days.
public sealed partial class PaymentController
{
    /// <summary>
    /// Payment types in the table: packs that can only be bought a few times, and those that pay again each day.
    /// </summary>
    const int Limited = 1, Daily = 2;

    void GrantMoney(Purchase purchase, ProductRecord product)
    {
        int item = (int)product.item;
        if (Tables.configBasicGamePack.GetConfigByPaymentIdx((short)item) is not { } row)
            return;
        int amount = product.gives == ProductGrant.DailyGold ? row.oldValue : row.GetValue(Game.paymentStore);
        bool isCash = product.gives == ProductGrant.Cash;
        Grant(purchase, [new(isCash ? RewardKind.Cash : RewardKind.Gold, amount)], GoldReceivedSource.IAP);
        (purchase.Row, purchase.Kind) = (row, isCash ? GAItemType.CASHPACK : GAItemType.GOLDPACK);
        Game.isPurchasedGold |= product.item is >= PurchaseItems.PayMoney002USD and <= PurchaseItems.PayMoney100USD;
        if (row.paymentType == Daily)
            StartDailyPayments(item, row.paymentParam);
        if (row.paymentType is Limited or Daily)
            Record.boughtLimitedPacks[item] = Record.boughtLimitedPacks.GetValueOrDefault(item) + 1;
    }

    /// <summary>Starts the daily payments. Those that were left from an earlier purchase are lost.</summary>
    static void StartDailyPayments(int product, int days)
    {
        Record.serverTimeStartDailyPacks[product] = Server.lServerTime;
        Record.localTimeStartDailyPacks[product] = days;
        Record.localTimeLastDailyPacks[product] = Clock.LocalNow.Date.ToFileTime();
    }
}
