using System.Globalization;
using Morvane.Engine;

namespace QProject;

// Data about purchases for analytics.
public sealed partial class PaymentController
{
    const string NoPack = "N/A", LastPack = "lastpackIAP", LastPackOfDay = "lastpackIAPSameDay", LastPackAt = "lastpackCurrentTicks",
        FirstPurchaseTold = "alreadyFirstSignalPurchase";

    /// <summary>The last product that was granted: ever, and within a day.</summary>
    public string lastpackPurchase = NoPack, lastpackSameDay = NoPack;

    /// <summary>Number of times that something was granted since the last click. More than one is suspicious.</summary>
    public int crtResourceAddCounter;

    /// <summary>Reports the first purchase on this device, only once.</summary>
    public static void LogFirstPurchase(string purchaseId, bool isSuccess, string failReason)
    {
        if (Preferences.Has(FirstPurchaseTold))
            return;
        AppsflyerEventTracking.TrackEventFirstPurchase(GetRealCurrencies(purchaseId).ToString(CultureInfo.InvariantCulture), "USD",
            purchaseId, isSuccess, failReason);
        Preferences.SetInt(FirstPurchaseTold, 1);
    }

    public void SaveValueForTracking()
    {
        Preferences.SetText(LastPack, lastpackPurchase);
        Preferences.SetText(LastPackOfDay, lastpackSameDay);
        Preferences.SetText(LastPackAt, Clock.LocalNow.Ticks.ToString(CultureInfo.InvariantCulture));
    }

    public void LoadValueForTracking()
    {
        lastpackPurchase = Preferences.GetText(LastPack, NoPack);
        lastpackSameDay = Preferences.GetText(LastPackOfDay, NoPack);
        if (long.TryParse(Preferences.GetText(LastPackAt), CultureInfo.InvariantCulture, out long ticks)
            && Clock.LocalNow.Ticks - ticks > TimeSpan.TicksPerDay)
            lastpackSameDay = NoPack;
    }
}
