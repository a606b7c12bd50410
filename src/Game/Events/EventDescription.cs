using System.Globalization;
using System.Numerics;
using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Nodes;
using Morvane.Engine;

namespace QProject;

/// <summary>
/// Reads the description of a live event. Servers of different versions write it: numbers and flags may be in quotes, and
/// missing or invalid values count as empty unless a method throws.
/// </summary>
sealed class EventDescription(JsonObject source)
{
    static readonly JsonSerializerOptions unescaped = new() { Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };

    static readonly CultureInfo culture = CultureInfo.InvariantCulture;

    /// <summary>
    /// Whether an exception means invalid text from outside: cut off, duplicate keys, wrong
    /// types, too large numbers, or unknown names.
    /// </summary>
    public static bool IsInvalidInput(Exception error) => error is JsonException or FormatException or OverflowException or InvalidOperationException
        or ArgumentException or KeyNotFoundException or NullReferenceException;

    public static EventDescription Parse(string text) =>
        new(JsonNode.Parse(text) as JsonObject ?? throw new FormatException("An event's description must be an object"));

    public bool Has(string key) => source[key] != null;

    public string GetText(string key) => ToText(source[key]);

    public int GetInt(string key) => ToInt(source[key]);

    /// <summary>Returns false if the text is missing, empty or "false"; true for any other.</summary>
    public bool GetFlag(string key)
    {
        string text = GetText(key);
        return text != "" && (!bool.TryParse(text, out bool flag) || flag);
    }

    public List<int> GetInts(string key) => [.. GetArray(key).Select(ToInt)];

    public Vector3 GetVector(string key)
    {
        var parts = GetArray(key);
        return new Vector3(ToFloat(parts.ElementAtOrDefault(0)), ToFloat(parts.ElementAtOrDefault(1)), ToFloat(parts.ElementAtOrDefault(2)));
    }

    public Color GetNamedColour(string key) => EventStatics.GetColorFromName(GetText(key));

    /// <summary>Returns a list within the description as JSON text. Throws if it is missing.</summary>
    public string GetJson(string key) => source[key]?.ToJsonString(unescaped) ?? throw new FormatException($"{key} is missing");

    /// <summary>Returns a colour written as "#FFCC00" or by name; white if it is invalid.</summary>
    public Color GetHtmlColour(string key) => Morvane.Engine.Palette.TryParse(GetText(key), out var colour) ? colour : Color.White;

    /// <summary>Returns a colour written as three fractions such as "255/255". Throws if it is not.</summary>
    public Color GetColour(string key) => GetArray(key) is { Count: 3 } parts
        ? EventStatics.GetColorFromComplexStr(ToText(parts[0]), ToText(parts[1]), ToText(parts[2]))
        : throw new FormatException($"{key} must be three fractions");

    /// <summary>
    /// Returns a date such as "29/05/2017 12:30:00", which is half past midnight: the hours are in 12-hour format
    /// without AM or PM. Throws if it is invalid.
    /// </summary>
    public DateTime GetDate(string key) => DateTime.TryParseExact(GetText(key), "dd/MM/yyyy hh:mm:ss", culture, DateTimeStyles.None, out var date)
        || DateTime.TryParseExact(GetText(key), "dd/MM/yyyy 00:mm:ss", culture, DateTimeStyles.None, out date)
        ? date
        : throw new FormatException($"{key} is no date: '{GetText(key)}'");

    List<JsonNode?> GetArray(string key) => source[key] is JsonArray array ? [.. array] : [];

    static string ToText(JsonNode? value) => EventStatics.StringReplace(value?.ToJsonString(unescaped) ?? "");

    internal static int ToInt(JsonNode? value) => int.TryParse(ToText(value), NumberStyles.Integer, culture, out int number) ? number : 0;

    internal static float ToFloat(JsonNode? value) => float.TryParse(ToText(value), NumberStyles.Float, culture, out float number) ? number : 0;
}
