using System.Globalization;
using System.Text.Json;
using System.Text.Json.Nodes;
using Morvane.Engine;

namespace QProject;

public static partial class QUtil
{
    const int SharedWidth = 480;
    const string StoreId = "r.undead";

    public static string GetPathEffByID(int id) => GetPathEffByID((EffectID)id);

    /// <summary>Formats a number with two decimals, in the format of the player's country.</summary>
    public static string ConvertFloatToString(float number) => number.ToString("0.00", CultureInfo.CurrentCulture);

    public static bool IsNumber(string str) => int.TryParse(str, NumberStyles.Integer, CultureInfo.InvariantCulture, out _);

    /// <summary>Returns the name of the file with the effects of a gun's skin: "MGL_2" becomes "MGL_effect_2".</summary>
    public static string ConvertSkinNameToEffectName(string skinName) =>
        skinName.Split('_') is [var gun, var skin] ? $"{gun}_effect_{skin}" : $"{skinName}_effect";

    /// <summary>Returns the materials of a gun's skin; null for other names and for guns without materials.</summary>
    public static string[]? ConvertSkinNameToMaterialName(string skinNameWithoutSpace) =>
        skinNameWithoutSpace.Split('_') is [var gun, var skin] && BundleUtil.gunMaterialDefine.TryGetValue(gun, out string? materials)
            ? [.. materials.Split(';').Select(material => $"{material}_{skin}")]
            : null;

    /// <summary>Returns the material of a pair of gloves; null if they are unknown.</summary>
    public static string[]? ConvertHandSkinNameToMaterialName(string handSkinName) =>
        Tables.configHandSkin.GetConfigByName(handSkinName) is { } gloves ? [gloves.matName] : null;

    public static string GetPictureURL(string facebookID, int? width = null, int? height = null, string? type = null) =>
        $"/{facebookID}/picture?g{Field("width", width)}{Field("height", height)}{Field("type", type)}&redirect=false";

    static string Field(string name, object? value) => value == null ? "" : $"&{name}={value}";

    /// <summary>Returns the address from the response to a request for an image.</summary>
    public static string? DeserializePictureURLObject(object pictureObj) =>
        (string?)((Dictionary<string, object?>)((Dictionary<string, object?>)pictureObj)["data"]!).GetValueOrDefault("url");

    /// <summary>Returns the height that keeps the aspect ratio of the screen.</summary>
    public static int GetScreenHeightWithRatio(int targetWidth) => (int)(targetWidth / ((double)Device.ScreenSize.X / Device.ScreenSize.Y));

    /// <summary>Saves a small screenshot next to the saves. No app receives it.</summary>
    /// <param name="number">Not used. An app would write it below the screenshot.</param>
    public static IEnumerator<Wait> ShareScreenshotByNativeApp(int number)
    {
        yield return Wait.FrameEnd;
        string file = Path.Combine(Device.Folder, $"{Clock.LocalNow:yyyy-MM-dd-HHmmss}.png");
        if (Host.Current?.SaveScreenshot(file, SharedWidth, GetScreenHeightWithRatio(SharedWidth)) == true)
            Log.Info(file);
        else
            Log.Warning("There is no window to take a picture of.");
    }

    /// <summary>Removes the store's prefix from products separated by semicolons, and skips those without it.</summary>
    public static string makePurchaseSkuSimple(string sku) => string.Concat(sku.Split(';')
        .Where(product => product.StartsWith(StoreId + ".", StringComparison.Ordinal))
        .Select(product => product[(StoreId.Length + 1)..] + ";"));

    /// <summary>
    /// Returns the signature of a receipt, which is in a nested JSON text; null if there is none or the receipt is invalid.
    /// </summary>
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

    public static string MyEscapeURL(string url) => Uri.EscapeDataString(url);

    public static long GetNumberOfMinutesFromMilestone() => (long)(Clock.LocalNow - milestone).TotalMinutes;

    public static long HourToMilliseconds(int hours) => hours * 3_600_000L;

    public static long TickToMilliseconds(long ticks) => ticks / TimeSpan.TicksPerMillisecond;

    /// <summary>Formats ticks as days, hours, minutes and seconds.</summary>
    public static string TimeToDayString(long inTime)
    {
        var time = new TimeSpan(Math.Max(0, inTime));
        return $"{time.Days:D2} : {time.Hours:D2} : {time.Minutes:D2} : {time.Seconds:D2}";
    }
}
