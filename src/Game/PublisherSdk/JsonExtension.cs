using System.Globalization;
using System.Text.Json.Nodes;

namespace XQSDK;

/// <summary>Reads JSON values that may be missing or have another type.</summary>
public static class JsonExtension
{
    /// <summary>Returns a string as it is, and any other value as JSON text.</summary>
    public static string optString(this JsonObject? dict, string key, string def) => dict?[key] switch
    {
        null => def,
        JsonValue value when value.TryGetValue(out string? text) => text,
        var value => value.ToJsonString(),
    };

    /// <summary>Returns an integer, even if it is written as a string.</summary>
    public static int optInt(this JsonObject? dict, string key, int def) =>
        int.TryParse(dict.optString(key, ""), NumberStyles.Integer, CultureInfo.InvariantCulture, out int number) ? number : def;

    public static JsonObject? optJson(this JsonObject? dict, string key) => dict?[key] as JsonObject;

    public static JsonArray? optArray(this JsonObject? dict, string key) => dict?[key] as JsonArray;
}
