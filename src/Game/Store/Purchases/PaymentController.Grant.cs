using Morvane.Engine;
using static QProject.TrackingManager;

namespace QProject;

// How every paid product is granted. What it gives, its marks and its counts are saved together: a game that ends in between knows
// nothing of them, and grants the order again when it starts.
public sealed partial class PaymentController
{
    /// <summary>Seconds until thanks are said for something that was restored.</summary>
    const float RestoredShownAfter = 5;

    /// <summary>Gives what a product contains, once it is paid.</summary>
    public void ApplyPurchaseItemText(string Id) => Grant(new Purchase(Id));

    void Grant(Purchase purchase)
    {
        UnfinishedOrders.NoteGranted(purchase.Id);
        GiveFirstPurchasePack(purchase);
        Game.purchasedCount++;
        Game.prevPurchased += $"{purchase.Id};";
        Record.boughtMoneyCount.Add(GetRealCurrencies(purchase.Id));
        if (GiveContents(purchase))
            Record.lifeIAPCounter++;
        LogFirstPurchase(purchase.Id, true, "");
        lastpackPurchase = lastpackSameDay = purchase.Id;
        SaveValueForTracking();
        Game.isGameResourceChanged = true;
        Trace.Event("purchase", $"what={purchase.Id} given={purchase.HasGiven}");
        Game.deltaDNATrackingManager.OrNull()?.Transaction_EndIAPMonitor(purchase.Received,
            [new(DNAPackageType.REAL_CURRENCY, "", "USD", GetRealCurrencies(purchase.Id))]);
        Game.isSoftPauseGame = false;
        Game.ResumeGame();
        Game.isUsedRestoreNonConsumablePurchaseInThisDevice |= waitingRestorePurchase;
        if (waitingRestorePurchase)
            StartRoutine(ScheduleShowPopupSuccess(RestoredShownAfter, purchase.HasGiven));
        else
            ShowPopUpSuccessPurchase(purchase.HasGiven);
        Screens.ShowPurchase();
    }

    /// <summary>The bonus of a player's first purchase, if one was promised.</summary>
    static void GiveFirstPurchasePack(Purchase purchase)
    {
        if (Record.isFirstPurchase || Game.firstPurchasePack is not { } bonus)
            return;
        Give([.. bonus.Rewards], $"FIRST_PURCHASE_{purchase.Id}", GoldReceivedSource.FIRST_PURCHASE_PACK);
        Record.isFirstPurchase = purchase.HasGiven = true;
    }

    /// <summary>Answers whether it counts among the purchases of a lifetime.</summary>
    bool GiveContents(Purchase purchase)
    {
        if (purchase.Product is not { gives: not ProductGrant.OfEvent } product)
            return GiveEventProduct(purchase);
        Give(purchase, product);
        return true;
    }

    void Give(Purchase purchase, ProductRecord product)
    {
        Record.purchasedMoney += product.dollars;
        switch (product.gives)
        {
            case ProductGrant.Nothing: break;
            case ProductGrant.Gold or ProductGrant.DailyGold or ProductGrant.Cash: GiveMoney(purchase, product); break;
            case ProductGrant.Pack: ApplyPromoPack(purchase, product); break;
            case ProductGrant.SmallOffer: ProcessForSpecialOfferSmall(purchase, product); break;
            case ProductGrant.NormalOffer: ProcessForSpecialOfferNormal(purchase, product); break;
            case ProductGrant.SmallOfferForm2 or ProductGrant.NormalOfferForm2: ProcessForSpecialOfferForm2(purchase, product); break;
            case ProductGrant.SpecialCash: ApplySpecialOffersPack(purchase, product); break;
            default: GiveThings(purchase, product); break;
        }
    }
}
