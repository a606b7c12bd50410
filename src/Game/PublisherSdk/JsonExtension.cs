using System.Globalization;
using System.Text.Json.Nodes;

namespace XQSDK;

/// <summary>Reads what may be missing or of another kind.</summary>
public static class JsonExtension
{
    /// <summary>A text as it is, anything else as it was written.</summary>
    public static string optString(this JsonObject? dict, string key, string def) => dict?[key] switch
    {
        null => def,
        JsonValue value when value.TryGetValue(out string? text) => text,
        var value => value.ToJsonString(),
    };

    /// <summary>A whole number, also one that is written as a text.</summary>
    public static int optInt(this JsonObject? dict, string key, int def) =>
        int.TryParse(dict.optString(key, ""), NumberStyles.Integer, CultureInfo.InvariantCulture, out int number) ? number : def;

    public static JsonObject? optJson(this JsonObject? dict, string key) => dict?[key] as JsonObject;

    public static JsonArray? optArray(this JsonObject? dict, string key) => dict?[key] as JsonArray;
}
