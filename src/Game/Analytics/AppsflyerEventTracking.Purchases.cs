namespace QProject;

// Purchases and videos.
public static partial class AppsflyerEventTracking
{
    /// <param name="price">US cents if it was paid with real money.</param>
    public static void TrackEventBuyGun(string gunname, float price, PriceType pricetype, string pos, string pack, bool issaleoff) { }

    public static void TrackEventFirstPurchase(string value, string currency, string purchaseId, bool success, string failReason) { }

    public static void TrackEventPurchaseFail(string value, string currency, string purchaseId, string failReason) { }

    public static void TrackEventWatchVideoAds(string locationShowAds, int channelAds) { }

    public static void TrackEventAdsWatched(int network) { }
}
