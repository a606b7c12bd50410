using System.Text.Json;

namespace QProject;

// Product ids, receipts and addresses as stores and reports write them.
public static partial class QUtil
{
    const string StoreId = "r.undead", StoreEnding = ".appleappstore";

    public static string TrimAppleStorePurchaseId(string purchaseId) =>
        purchaseId.Contains(StoreEnding) ? purchaseId[..^StoreEnding.Length] : purchaseId;

    /// <summary>The products of a list with semicolons, without the store's id before them.</summary>
    public static string makePurchaseSkuSimple(string sku) => string.Concat(sku.Split(';')
        .Where(product => product.StartsWith(StoreId + ".", StringComparison.Ordinal))
        .Select(product => product[(StoreId.Length + 1)..] + ";"));

    /// <summary>A receipt has its signature in a text that is itself an object; null without one.</summary>
    public static string? GetSignatureFromReceipt(string receipt)
    {
        using var outer = JsonDocument.Parse(receipt);
        if (!outer.RootElement.TryGetProperty("Payload", out var payload) || payload.GetString() is not { } text)
            return null;
        using var inner = JsonDocument.Parse(text);
        return inner.RootElement.TryGetProperty("signature", out var signature) ? signature.GetString() : null;
    }

    public static string GetFBTrackingItemGroup(int itemID) => itemID switch { 20 => "Grenades", 21 => "AIDKits", _ => "Boost" };

    public static string GetFBTrackingItemName(int itemID, string itemName, int itemAmout) => itemID switch
    {
        20 => $"GrenadesPack{itemAmout}",
        21 => $"AIDKitsPack{itemAmout}",
        _ => itemName,
    };

    public static string MyEscapeURL(string url) => Uri.EscapeDataString(url);
}
