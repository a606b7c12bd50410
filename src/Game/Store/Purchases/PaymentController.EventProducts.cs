using static QProject.TrackingManager;

namespace QProject;

// Products of live events: those that an event defines itself, and those in the table.
public sealed partial class PaymentController
{
    /// <summary>Grants a product of an event. Returns whether it counts in the player's total number of purchases.</summary>
    bool GrantEventProduct(Purchase purchase)
    {
        if (EventStatics.GetIAPProduct(purchase.Sku) is { } product && GrantEventProduct(purchase, product))
            return true;
        if (EventStatics.GetIAPDynamicProduct(purchase.Sku) is { } dynamicProduct)
            ApplyPromoPack(purchase, (PurchaseItems)dynamicProduct.index, RecommendPackMng.TYPE.PERMANENT);
        return false;
    }

    bool GrantEventProduct(Purchase purchase, EventBundleIAPInfo product)
    {
        var sale = EventSale.Create(product);
        if (product.rewardType == "STATIC_SELLING")
            ApplyPromoPack(purchase, (PurchaseItems)product.rewardValue, RecommendPackMng.TYPE.STATIC_SELLING);
        else if (sale != null)
            Grant(purchase, sale, product);
        else
            return false;
        Record.purchasedMoney += product.price + 0.01f;         // 4.99 counts as 5 dollars
        return sale?.Package != LazyEventPackage.Glove;
    }

    void Grant(Purchase purchase, EventSale sale, EventBundleIAPInfo product)
    {
        purchase.Kind = sale.Kind;
        if (sale.Package == LazyEventPackage.X2Token)
            Record.havex2Token = purchase.HasGrantedItems = true;
        if (sale.Contents is { } contents)
        {
            Grant(purchase, [contents], GoldReceivedSource.IAP);
            ReportToAttribution(purchase, contents);
            if (sale.Name != "")
                purchase.Received.Add(Item(sale.Name, contents.Amount));
            if (contents.Kind == RewardKind.EventTokens)
                Tracking?.LogFBWeeklyEventReceiveTokens(contents.Amount, TOKEN_RECEIVESOURCE.IAPSHOP);
            else if (contents.Kind == RewardKind.TrialTokens)
                Tracking?.LogFBCrossbowEventReceiveTokens(contents.Id, contents.Amount, TOKEN_RECEIVESOURCE.IAPSHOP);
        }
        if (sale.IsTrialSale)
        {
            Tracking?.LogFBLazyEventPurchase(sale.Package, product.rewardValue, product.price, EventStatics.currentMonkeyEventLogName,
                EventStatics.currentMonkeyEventCodeNumer, -1, -1);
            return;
        }
        Record.isLazyEventPaidUser |= sale.Package != LazyEventPackage.Glove;
        ReportEventSale(sale.Package, sale.Package == LazyEventPackage.PileOfTokens ? product.rewardValue : 0, product.price);
    }

    /// <param name="tokens">Number of event tokens in the product.</param>
    static void ReportEventSale(LazyEventPackage package, int tokens, float price)
    {
        // An event has two skins, each sold at full price and in an offer.
        if (package is LazyEventPackage.SkinPack1 or LazyEventPackage.SkinPackOffer1)
            Record.skinPackListPurchased.Add(0);
        else if (package is LazyEventPackage.SkinPack2 or LazyEventPackage.SkinPackOffer2)
            Record.skinPackListPurchased.Add(1);
        Tracking?.LogFBLazyEventPurchase(package, tokens, price, EventStatics.currentEventLogName, EventStatics.currentEventCodeNumer,
            (int)EventStatics.Form, -1);
    }
}
