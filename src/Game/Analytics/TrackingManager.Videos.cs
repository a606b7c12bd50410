namespace QProject;

// Advertisements, and the map's offer of a reward for one.
public sealed partial class TrackingManager
{
    /// <param name="divValue">How many of the reward are worth a thousandth of the currency.</param>
    /// <param name="forceConvertedValue">The estimated value; -1 to have it worked out.</param>
    public void TrackingAds(string format, string feature, string placement, string reward, double realAmount, double divValue,
        string adProvider, double forceConvertedValue) { }

    public static double convertVirtualItemToRealMoney(double amount, double divValue) => amount * 1000 / divValue;

    public void LogFBTrackingInterstitialAds(string triggerType) { }

    public void LogFBWMVideoOfferShowing() { }

    public void LogFBWMVideoOfferClicked() { }

    public void LogFBWMVideoOfferIgnored() { }
}
