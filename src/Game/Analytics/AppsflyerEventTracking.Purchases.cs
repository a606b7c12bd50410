namespace QProject;

public static partial class AppsflyerEventTracking
{
    public static void TrackEventFirstPurchase(string value, string currency, string purchaseId, bool success, string failReason) { }
}
