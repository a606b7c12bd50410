using Morvane.Engine;
using static QProject.TrackingManager;

namespace QProject;

// Grants all paid products. The contents, flags and counters of a purchase are saved together. If the game ends before that,
// none of it is in the save, and the order is granted again at the next start.
public sealed partial class PaymentController
{
    /// <summary>Delay in seconds before the message about a restored purchase.</summary>
    const float RestoredMessageDelaySeconds = 5;

    /// <summary>Grants the contents of a product after it was paid.</summary>
    public void ApplyPurchaseItemText(string Id) => Grant(new Purchase(Id));

    void Grant(Purchase purchase)
    {
        PendingOrders.MarkAsGranted(purchase.Id);
        GrantFirstPurchasePack(purchase);
        Game.purchasedCount++;
        Game.prevPurchased += $"{purchase.Id};";
        Record.boughtMoneyCount.Add(GetRealCurrencies(purchase.Id));
        if (GrantContents(purchase))
            Record.lifeIAPCounter++;
        LogFirstPurchase(purchase.Id, isSuccess: true, failReason: "");
        lastpackPurchase = lastpackSameDay = purchase.Id;
        SaveValueForTracking();
        paymentFlow.Append("GRS;");
        Game.isGameResourceChanged = true;
        Trace.Event("purchase", $"what={purchase.Id} given={purchase.HasGrantedItems}");
        Game.deltaDNATrackingManager.OrNull()?.Transaction_EndIAPMonitor(purchase.Received,
            [new(DNAPackageType.REAL_CURRENCY, "", "USD", GetRealCurrencies(purchase.Id))]);
        Game.isSoftPauseGame = false;
        Game.ResumeGame();
        Game.isUsedRestoreNonConsumablePurchaseInThisDevice |= waitingRestorePurchase;
        if (waitingRestorePurchase)
            StartRoutine(ScheduleShowPopupSuccess(RestoredMessageDelaySeconds, purchase.HasGrantedItems));
        else
            ShowPopUpSuccessPurchase(purchase.HasGrantedItems);
        Screens.OnPurchaseGranted();
    }

    /// <summary>Grants the bonus of the player's first purchase, if there is one.</summary>
    static void GrantFirstPurchasePack(Purchase purchase)
    {
        // Despite its name, isFirstPurchase tells whether this bonus was already granted.
        if (Record.isFirstPurchase || Game.firstPurchasePack is not { } bonus)
            return;
        Grant([.. bonus.Rewards], $"FIRST_PURCHASE_{purchase.Id}", GoldReceivedSource.FIRST_PURCHASE_PACK);
        Record.isFirstPurchase = purchase.HasGrantedItems = true;
    }

    /// <summary>Grants the contents of a product. Returns whether it counts in the player's total number of purchases.</summary>
    bool GrantContents(Purchase purchase)
    {
        if (purchase.Product is not { gives: not ProductGrant.OfEvent } product)
            return GrantEventProduct(purchase);
        Grant(purchase, product);
        return true;
    }

    void Grant(Purchase purchase, ProductRecord product)
    {
        Record.purchasedMoney += product.dollars;
        switch (product.gives)
        {
            case ProductGrant.Nothing: break;
            case ProductGrant.Gold or ProductGrant.DailyGold or ProductGrant.Cash: GrantMoney(purchase, product); break;
            case ProductGrant.Pack: ApplyPromoPack(purchase, product); break;
            case ProductGrant.SmallOffer: ProcessForSpecialOfferSmall(purchase, product); break;
            case ProductGrant.NormalOffer: ProcessForSpecialOfferNormal(purchase, product); break;
            case ProductGrant.SmallOfferForm2 or ProductGrant.NormalOfferForm2: ProcessForSpecialOfferForm2(purchase, product); break;
            case ProductGrant.SpecialCash: ApplySpecialOffersPack(purchase, product); break;
            default: GrantItems(purchase, product); break;
        }
    }
}
