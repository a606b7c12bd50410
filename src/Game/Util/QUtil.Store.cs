using System.Text.Json;
using System.Text.Json.Nodes;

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

    /// <summary>A receipt has its signature in a text that is itself an object; null without one, or in something that is no receipt.</summary>
    public static string? GetSignatureFromReceipt(string receipt) => TextIn(receipt, "Payload") is { } payload ? TextIn(payload, "signature") : null;

    static string? TextIn(string json, string name)
    {
        try
        {
            return JsonNode.Parse(json) is JsonObject fields && fields[name] is JsonValue value && value.TryGetValue(out string? text) ? text : null;
        }
        catch (JsonException)
        {
            return null;
        }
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
