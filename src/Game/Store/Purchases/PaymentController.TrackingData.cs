using System.Globalization;
using System.Text;
using Morvane.Engine;
using static QProject.TrackingManager;

namespace QProject;

// Data about purchases for analytics.
public sealed partial class PaymentController
{
    const string NoPack = "N/A", LastPackKey = "lastpackIAP", LastPackOfDayKey = "lastpackIAPSameDay", LastPackTimeKey = "lastpackCurrentTicks",
        FirstPurchaseReportedKey = "alreadyFirstSignalPurchase";

    /// <summary>The last product that was granted: ever, and within a day.</summary>
    public string lastpackPurchase = NoPack, lastpackSameDay = NoPack;

    /// <summary>Number of times that something was granted since the last click. More than one is suspicious.</summary>
    public int crtResourceAddCounter;

    /// <summary>The steps since the last click, each a short word and a semicolon: "GRS;" after something was granted.</summary>
    public StringBuilder paymentFlow { get; } = new();

    /// <summary>
    /// Reports the end of an attempt to buy something. The payment service does not tell why a player has not
    /// paid, so this always counts as cancelled.
    /// </summary>
    public void EndPaymentTracking(bool isPaid)
    {
        var (status, error) = isPaid ? (PaymentStatus.OFFLINE_SUCCESS, PaymentError.NO_ERROR) : (PaymentStatus.OFFLINE_CANCEL, PaymentError.ERROR_OTHERS);
        Tracking?.LogFBPaymentStatus(status, error, paymentFlow.ToString());
    }

    /// <summary>Reports the first purchase on this device, only once.</summary>
    public static void LogFirstPurchase(string purchaseId, bool isSuccess, string failReason)
    {
        if (Preferences.Has(FirstPurchaseReportedKey))
            return;
        AppsflyerEventTracking.TrackEventFirstPurchase(GetRealCurrencies(purchaseId).ToString(CultureInfo.InvariantCulture), "USD",
            purchaseId, isSuccess, failReason);
        Preferences.SetInt(FirstPurchaseReportedKey, 1);
    }

    public void SaveValueForTracking()
    {
        Preferences.SetText(LastPackKey, lastpackPurchase);
        Preferences.SetText(LastPackOfDayKey, lastpackSameDay);
        Preferences.SetText(LastPackTimeKey, Clock.LocalNow.Ticks.ToString(CultureInfo.InvariantCulture));
    }

    public void LoadValueForTracking()
    {
        lastpackPurchase = Preferences.GetText(LastPackKey, NoPack);
        lastpackSameDay = Preferences.GetText(LastPackOfDayKey, NoPack);
        if (long.TryParse(Preferences.GetText(LastPackTimeKey), CultureInfo.InvariantCulture, out long ticks)
            && Clock.LocalNow.Ticks - ticks > TimeSpan.TicksPerDay)
            lastpackSameDay = NoPack;
    }
}
