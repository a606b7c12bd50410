using System.Globalization;
using Morvane.Engine;

namespace QProject;

// The counters for banners. They are saved outside the record, where the provider of the ads expects them.
public sealed partial class AdsManager
{
    const string LastDayKey = "AdsLoginRememberDay";

    /// <summary>
    /// Called when the player first opens the map in a run. Resets the banner counters, unless the clock was set back.
    /// </summary>
    static void ResetTimeOfBannerAdsInterstitial()
    {
        if (DateTime.TryParse(Preferences.GetText(LastDayKey), CultureInfo.InvariantCulture, out var last) && last >= Clock.LocalNow)
            return;
        Preferences.SetInt("showBAdsFreeUserCounter", 0);
        Preferences.SetInt("showBAdsPaidUserCounter", 0);
        Preferences.SetText(LastDayKey, Clock.LocalNow.ToString("G", CultureInfo.InvariantCulture));
    }
}
