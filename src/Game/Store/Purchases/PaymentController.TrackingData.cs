using System.Globalization;
using Morvane.Engine;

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
