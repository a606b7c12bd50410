using System.Globalization;
using Morvane.Engine;

namespace QProject;

// Purchases for real money.
public sealed partial class TrackingManager
{
    const string Pack100 = "r.undead.100paymoney", Pack50 = "r.undead.050paymoney";

    public enum PurchaseResult { SUCCEEDED = 0, FAILED = 1, CANCELLED = 2 }

    public enum PaymentStore { GOOGLE_PLAY = 0, APPLE_APP_STORE = 1, WINDOWS_PHONE_STORE = 2, KOREA_T_STORE = 3, KOREA_N_STORE = 4 }

    public enum PaymentStatus
    {
        ONLINE_SUCCESS = 0,
        ONLINE_ERROR = 1,
        ONLINE_CANCEL = 2,
        OFFLINE_SUCCESS = 3,
        OFFLINE_ERROR = 4,
        OFFLINE_CANCEL = 5,
    }

    public enum PaymentError { NO_ERROR = 0, ERROR_GOOGLE_TIMEOUT = 1, ERROR_PAYLOAD_TIMEOUT = 2, ERROR_VERIFY_TIMEOUT = 3, ERROR_OTHERS = 4 }

    /// <summary>The attempt to buy something that runs, or ran last.</summary>
    public string? iapSessionId;

    /// <summary>The player pressed a product's button.</summary>
    public void StartIAPSession(string item, PaymentStore store)
    {
        if (!Record.skipTracking)
            iapSessionId = NewId();
    }

    /// <summary>Only a purchase that went through is reported.</summary>
    /// <param name="config">The pack's row, if the product has one.</param>
    public void EndIAPSession(PurchaseResult result, string itemID, PackConfig? config, PaymentStore store)
    {
        if (Record.skipTracking)
            return;
        if (string.IsNullOrEmpty(iapSessionId))
            iapSessionId = NewId();
        if (result != PurchaseResult.SUCCEEDED)
            return;
        StopAfterUnlikelyPacks(itemID);
        float price = config == null ? PaymentController.GetRealCurrencies(itemID) / 100f : PriceOf(config);
        ReportPayment(itemID, price);
        if (!Record.isFirstIAPSession)
            return;
        Record.isFirstIAPSession = false;
        Game.SaveGame();
    }

    /// <summary>Who buys the largest packs like this is taken for a cheat. The purchase that shows it is still reported.</summary>
    void StopAfterUnlikelyPacks(string itemID)
    {
        if (itemID == Pack100)
        {
            Record.numberOf100Pack++;
            if (Record.isFirstIAPSession)
                StopTracking(StopTrackingReason.BUY_100_PACK_FIRST);
            else if (Record.numberOf100Pack >= 2)
                StopTracking(StopTrackingReason.BUY_OVER_TWO_100_PACKS);
        }
        else if (itemID == Pack50)
        {
            Record.numberOf50Pack++;
        }
        if (Record.numberOf100Pack >= 1 && Record.numberOf50Pack >= 1)
            StopTracking(StopTrackingReason.BUY_100_AND_50_PACKS);
    }

    static float PriceOf(PackConfig pack)
    {
        bool isNew = Record.newUserVersion >= 1;
        return Game.paymentStore switch
        {
            ePaymentStore.GoogleStore => isNew ? pack.newPrice : pack.Price,
            ePaymentStore.iOSStore => isNew ? pack.iOSNewPrice : pack.iOSPrice,
            ePaymentStore.Winphone8Store => isNew ? pack.wp8NewPrice : pack.wp8Price,
            ePaymentStore.NaverStore => isNew ? pack.nIANewPrice : pack.nIAPrice,
            _ => 0,
        };
    }

    static void ReportPayment(string itemID, float price)
    {
        ReportValues values = new()
        {
            { "Name", itemID },
            { "Price", price },
            { "Purchased Count", Game.purchasedCount },
            "Playing Minutes",
            { "Playing Days", Game.playingTimeInDay },
            { "Playing Sessions", Game.playingSession },
            { "Purchased Money", Record.purchasedMoney },
            { "Current Level", Record.level },
            { "User Type", PlayerValues.Get("UserType") },
            { "Current Gold", Game.payMoney },
            { "Max Weapon", DearestItem },
            { "Purchased ID", QUtil.makePurchaseSkuSimple(Game.prevPurchased ?? "") },
            { "Current Missions", PlayerValues.BattleIds },
            { "Missions Failed", Game.playingFailed },
        };
        string raw = string.Concat(values.Select(static entry => string.Create(CultureInfo.InvariantCulture, $"{entry.Value}|")));
        values.Add("UserVersion");
        Send(!Record.isFirstIAPSession ? NameOfPayment : FBEvent.FIRST_PAYMENT_EVENT, values, price);
        Send(FBEvent.PAYMENT_RAW_DATA, new() { { "Data", raw } }, price);
    }

    static string NameOfPayment => Game.purchasedCount switch
    {
        2 => FBEvent.SECOND_PAYMENT,
        3 => FBEvent.THIRD_PAYMENT,
        _ => FBEvent.PAYMENT_EVENT,
    };

    /// <summary>The English name of the most expensive thing that the player owns; of equal ones the first.</summary>
    static string DearestItem => Record.inventory.Keys.Select(ConfigManager.instance.configItem.GetConfigByID).OfType<ItemConfig>()
        .MaxBy(static item => item.price) is { } dearest
        ? QUtil.GetLogString(dearest.idName)
        : "";

    /// <param name="paymentFlow">The steps of the attempt.</param>
    public void LogFBPaymentStatus(PaymentStatus status, PaymentError errorDetail, string paymentFlow) => Send(FBEvent.PAYMENT_STAT, new()
    {
        { "UserId", Record.udid },
        { "Status", status.ToString() },
        { "PaymentFlow", paymentFlow },
        { "Error", errorDetail.ToString() },
    });

    /// <summary>Tells the network of a purchase, and whether this run has been given more than one can buy.</summary>
    public void LogPurchase(float purchaseValue, ReportValues? parameters)
    {
        if (parameters != null)
        {
            int grants = PaymentController.instance.GetAddResourceCounterForThisSession();
            parameters.Add("UserValue");
            parameters.Add("PaidTimes");
            parameters.Add("IsCheatUser", grants >= 2 ? grants : 0);
        }
        ReportLog.Add(ReportChannel.Social, "Purchase", purchaseValue, parameters ?? []);
        Game.facebookEventManager.OrNull()?.LogPurchase(purchaseValue, parameters);
    }
}
