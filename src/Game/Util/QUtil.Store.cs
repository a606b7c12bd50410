namespace QProject;

// Product ids and item names in the form that stores and reports use.
public static partial class QUtil
{
    const string StoreSuffix = ".appleappstore";

    public static string TrimAppleStorePurchaseId(string purchaseId) =>
        purchaseId.Contains(StoreSuffix) ? purchaseId[..^StoreSuffix.Length] : purchaseId;

    public static string GetFBTrackingItemGroup(int itemID) => itemID switch
    {
        QSystem.GrenadesShopId => "Grenades",
        QSystem.AidKitsShopId => "AIDKits",
        _ => "Boost",
    };

    public static string GetFBTrackingItemName(int itemID, string itemName, int itemAmout) => itemID switch
    {
        QSystem.GrenadesShopId => $"GrenadesPack{itemAmout}",
        QSystem.AidKitsShopId => $"AIDKitsPack{itemAmout}",
        _ => itemName,
    };
}
