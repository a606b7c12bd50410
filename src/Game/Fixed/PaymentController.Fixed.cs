using static QProject.TrackingManager;

namespace QProject;

public sealed partial class PaymentController
{
    /// <summary>Gives what a purchase with a receipt contains.</summary>
    public void ApplyPurchaseItem(PurchasedItem item)
    {
        var purchase = new Purchase(item.Id);
        Grant(purchase);
        Report(purchase, item.receipt);
    }

    public int GetAddResourceCounterForThisSession() => crtResourceAddCounter;

    /// <summary>No price list of a store is ever loaded; windows build their packs without waiting for one.</summary>
    public static bool IsInitialized() => false;

    /// <summary>Whether a product is sold under this name now.</summary>
    public static bool IsVisibleInIAPList(string iap) =>
        Products.GetConfigById(iap) is { } product && Products.GetConfigByItem(product.item) == product;

    /// <summary>Only a purchase with a receipt is business.</summary>
    static void Report(Purchase purchase, string receipt)
    {
        if (purchase.Row != null)
            Tracking?.EndIAPSession(PurchaseResult.SUCCEEDED, purchase.Id, purchase.Row, paymnetStore);
        Tracking?.LogGA_Purchase("USD", purchase.Cents, purchase.Kind, purchase.Sku, GACartType.SHOP, receipt);
        Tracking?.LogFBTrackingUserBuySpecialStarter(UserAction.REAL_PURCHASE, "n/a", "n/a", "n/a", purchase.Id, purchase.Cents);
    }
}
