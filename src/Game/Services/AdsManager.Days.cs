using System.Globalization;
using Morvane.Engine;

namespace QProject;

// Saved beside the record, where whoever runs the advertising looks for it.
public sealed partial class AdsManager
{
    const string LastDay = "AdsLoginRememberDay";

    /// <summary>The player comes to the map for the first time: banners are counted anew, unless the clock was set back.</summary>
    static void ResetTimeOfBannerAdsInterstitial()
    {
        if (DateTime.TryParse(Preferences.GetText(LastDay), CultureInfo.InvariantCulture, out var last) && last >= Clock.LocalNow)
            return;
        Preferences.SetInt("showBAdsFreeUserCounter", 0);
        Preferences.SetInt("showBAdsPaidUserCounter", 0);
        Preferences.SetText(LastDay, Clock.LocalNow.ToString("G", CultureInfo.InvariantCulture));
    }
}
