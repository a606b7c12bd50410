using Morvane.Engine;

namespace QProject;

/// <summary>
/// Sells products for real money. After a click, the publisher's payment service charges for a product, which is then
/// granted. The other files of this class contain the prices, the grants, and data about past purchases.
/// </summary>
public sealed partial class PaymentController : SingletonMono<PaymentController>
{
    /// <summary>Seconds of game time until a restore is given up, if the service does not respond.</summary>
    const float RestoreTimeoutSeconds = 89;

    /// <summary>Name of the store in analytics reports.</summary>
    const TrackingManager.PaymentStore paymnetStore = TrackingManager.PaymentStore.GOOGLE_PLAY;

    public bool waitingRestorePurchase;

    /// <summary>Game time at which the wait ends; negative if there is none.</summary>
    public float beginRestorePurchase = -1;

    static ConfigProduct Products => Tables.configProduct;

    protected override void OnCreated() => LoadValueForTracking();

    /// <summary>Buys a product, or restores earlier purchases.</summary>
    public void purchaseItemClick(PurchaseItems itemidx)
    {
        Trace.Event("store", $"click={itemidx}");
        if (itemidx == PurchaseItems.RestorePurchase)
            StartRestore();
        else if (Products.GetConfigByItem(itemidx) is { } product)
        {
            RememberEventSkin(product);
            if (GetRefusalReason(product) is { } refusalReason)
                QMessageBox.instance.Refuse(refusalReason);
            else
                StartPurchase(product);
        }
    }

    /// <summary>
    /// Returns why a product cannot be bought now; null if it can. Prevents payments for something that would be lost: the
    /// remaining payments of a daily pack, or an order that cannot be saved to the disk.
    /// </summary>
    static string? GetRefusalReason(ProductRecord product)
    {
        if (Tables.configBasicGamePack.GetConfigByPaymentIdx((short)product.item) is { paymentType: Daily } pack
            && DialogDailyPack.GetDaysLeft(pack) is > 0 and var days)
            return QUtil.ParseString(TextId.PackStillPays, days);
        return Preferences.Save() ? null : QUtil.GetString(TextId.PurchasesNeedWorkingSave);
    }

    void StartPurchase(ProductRecord product)
    {
        Game.trackingManager.OrNull()?.StartIAPSession(product.id, paymnetStore);
        crtResourceAddCounter = 0;
        paymentFlow.Clear();
        MyTools.PurchaseProduct(product.id);
    }

    /// <summary>
    /// Called when there was no payment. Tells the game's server that the purchase has ended, and ignores the response.
    /// </summary>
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
            ShowNotice(TextId.NoNetwork);
            return;
        }
        (waitingRestorePurchase, beginRestorePurchase) = (true, Clock.Time + RestoreTimeoutSeconds);
        QMessageBox.instance.ShowPleaseWait(isShowLoading: true);
        int previousCount = Game.purchasedCount;
        Payment.Restore(() =>
        {
            // If something was restored, that shows its own message.
            if (Game.purchasedCount == previousCount)
                beginRestorePurchase = Clock.Time;
        });
    }

    static void ShowNotice(int text) => QMessageBox.instance.ShowNotice(QUtil.GetString(text));

    protected override void OnFrame()
    {
        if (waitingRestorePurchase && beginRestorePurchase > 0 && beginRestorePurchase <= Clock.Time)
        {
            (waitingRestorePurchase, beginRestorePurchase) = (false, -1);
            ShowNotice(TextId.NothingToRestore);
        }
    }

    /// <summary>Thanks the player for a purchase, or says that it gave nothing.</summary>
    public void ShowPopUpSuccessPurchase(bool hasGranted = true) =>
        QMessageBox.instance.ShowNotice(QUtil.GetString(hasGranted ? TextId.PurchaseIsComplete : TextId.PurchaseGaveNothing), EndRestore);

    void EndRestore()
    {
        if (waitingRestorePurchase && Game.subMapState == SubMapState.MAP_STATE_BANK)
            Screens.guiPayment.ShowPayment(GuiPayment.BankShopTab.Pack);
        waitingRestorePurchase = false;
    }

    public IEnumerator<Wait> ScheduleShowPopupSuccess(float waittime, bool hasGranted = true)
    {
        yield return Wait.Seconds(waittime);
        ShowPopUpSuccessPurchase(hasGranted);
    }
}
