using static QProject.TrackingManager;

namespace QProject;

public sealed partial class PaymentController
{
    /// <summary>Grants a purchase that has a receipt.</summary>
    public void ApplyPurchaseItem(PurchasedItem item)
    {
        var purchase = new Purchase(item.Id);
        Grant(purchase);
        Report(purchase, item.receipt);
    }

    public int GetAddResourceCounterForThisSession() => crtResourceAddCounter;

    /// <summary>Always false, because no price list of a store is loaded. The windows create their packs without one.</summary>
    public static bool IsInitialized() => false;

    /// <summary>Whether a product is currently sold under this id.</summary>
    public static bool IsVisibleInIAPList(string iap) =>
        Products.GetConfigById(iap) is { } product && Products.GetConfigByItem(product.item) == product;

    /// <summary>Reports a purchase. Only those with a receipt count as revenue.</summary>
    static void Report(Purchase purchase, string receipt)
    {
        if (purchase.Row != null)
            Tracking?.EndIAPSession(PurchaseResult.SUCCEEDED, purchase.Id, purchase.Row, paymnetStore);
        Tracking?.LogGA_Purchase("USD", purchase.Cents, purchase.Kind, purchase.Sku, GACartType.SHOP, receipt);
        Tracking?.LogFBTrackingUserBuySpecialStarter(UserAction.REAL_PURCHASE, "n/a", "n/a", "n/a", purchase.Id, purchase.Cents);
    }
}
