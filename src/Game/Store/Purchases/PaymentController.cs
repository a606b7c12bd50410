using Morvane.Engine;

namespace QProject;

/// <summary>
/// Sells for real money. A click asks the publisher's payment service to charge a product; once that has happened, the product is
/// granted. The other files hold the price list, the grants, and what is remembered of purchases.
/// </summary>
public sealed partial class PaymentController : SingletonMono<PaymentController>
{
    /// <summary>Seconds of game time, for a service that never answers.</summary>
    const float LongestRestoreWait = 89;

    /// <summary>The store that reports name.</summary>
    const TrackingManager.PaymentStore paymnetStore = TrackingManager.PaymentStore.GOOGLE_PLAY;

    public bool waitingRestorePurchase;

    /// <summary>Game time at which that wait ends, below 0 without one.</summary>
    public float beginRestorePurchase = -1;

    static ConfigProduct Products => Tables.configProduct;

    protected override void OnCreated() => LoadValueForTracking();

    /// <summary>Buys a product, or looks for earlier purchases.</summary>
    public void purchaseItemClick(PurchaseItems itemidx)
    {
        Trace.Event("store", $"click={itemidx}");
        if (itemidx == PurchaseItems.RestorePurchase)
            StartRestore();
        else if (Products.GetConfigByItem(itemidx) is { } product && WhyNotNow(product) is var refusal)
        {
            if (refusal == null)
                StartPurchase(product);
            else
                QMessageBox.instance.Refuse(refusal);
        }
    }

    /// <summary>Nobody pays for what would be lost: the payments that a daily pack still owes, or an order that no disk takes down.</summary>
    static string? WhyNotNow(ProductRecord product)
    {
        if (Tables.configBasicGamePack.GetConfigByPaymentIdx((short)product.item) is { paymentType: Daily } pack
            && DialogDailyPack.GetDaysLeft(pack) is > 0 and var days)
            return QUtil.ParseString(TextId.PackStillPays, days);
        return Preferences.Save() ? null : QUtil.GetString(TextId.PurchasesWait);
    }

    void StartPurchase(ProductRecord product)
    {
        Game.trackingManager.OrNull()?.StartIAPSession(product.id, paymnetStore);
        crtResourceAddCounter = 0;
        MyTools.PurchaseProduct(product.id);
    }

    /// <summary>No payment came. The game's server closes its account of the purchase; what it answers does not matter.</summary>
    public static void OnPurchaseFailed(string id)
    {
        var request = new FBEncode();
        request.addString(QXKeys.QX_PROTOCOL_KEY_USER_ID, Game.GetUserId());
        request.addString(QXKeys.QX_PROTOCOL_KEY_PAYMENT_ID, new Purchase(id).Sku);
        HttpClient.instance.SendCmd(QXCmd.QX_CMD_COMPLETE_PAYMENT, request.toByteArray(), static (_, _) => { });
    }

    void StartRestore()
    {
        if (!Game.isNetworkAvailable)
        {
            Tell(TextId.NoNetwork);
            return;
        }
        (waitingRestorePurchase, beginRestorePurchase) = (true, Clock.Time + LongestRestoreWait);
        QMessageBox.instance.AskToWait(isShowLoading: true);
        int known = Game.purchasedCount;
        Payment.Restore(() =>
        {
            // What was found says so itself.
            if (Game.purchasedCount == known)
                beginRestorePurchase = Clock.Time;
        });
    }

    static void Tell(int text) => QMessageBox.instance.Tell(QUtil.GetString(text));

    protected override void OnFrame()
    {
        if (waitingRestorePurchase && beginRestorePurchase > 0 && beginRestorePurchase <= Clock.Time)
        {
            (waitingRestorePurchase, beginRestorePurchase) = (false, -1);
            Tell(TextId.NothingToRestore);
        }
    }

    /// <summary>Thanks for a purchase, or owns up that it was empty.</summary>
    public void ShowPopUpSuccessPurchase(bool hasGiven = true) =>
        QMessageBox.instance.Tell(QUtil.GetString(hasGiven ? TextId.PurchaseIsComplete : TextId.PurchaseGaveNothing), EndRestore);

    void EndRestore()
    {
        if (waitingRestorePurchase && Game.subMapState == SubMapState.MAP_STATE_BANK)
            Screens.guiPayment.ShowPayment(GuiPayment.BankShopTab.Pack);
        waitingRestorePurchase = false;
    }

    public IEnumerator<Wait> ScheduleShowPopupSuccess(float waittime, bool hasGiven = true)
    {
        yield return Wait.Seconds(waittime);
        ShowPopUpSuccessPurchase(hasGiven);
    }
}
