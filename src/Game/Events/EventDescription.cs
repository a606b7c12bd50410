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
    static readonly JsonSerializerOptions asWritten = new() { Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };

    static readonly CultureInfo culture = CultureInfo.InvariantCulture;

    /// <summary>
    /// Whether an exception means invalid text from outside: cut off, duplicate keys, wrong
    /// types, too large numbers, or unknown names.
    /// </summary>
    public static bool IsFault(Exception error) => error is JsonException or FormatException or OverflowException or InvalidOperationException
        or ArgumentException or KeyNotFoundException or NullReferenceException;

    public static EventDescription Parse(string text) =>
        new(JsonNode.Parse(text) as JsonObject ?? throw new FormatException("An event's description must be an object"));

    public bool Has(string key) => source[key] != null;

    public string Text(string key) => TextOf(source[key]);

    public int Int(string key) => IntOf(source[key]);

    public bool Flag(string key) => Text(key) is var text && text != "" && (!bool.TryParse(text, out bool flag) || flag);

    public List<int> Ints(string key) => [.. Array(key).Select(IntOf)];

    public Vector3 Vector(string key) =>
        Array(key) is var parts ? new(Decimal(parts.ElementAtOrDefault(0)), Decimal(parts.ElementAtOrDefault(1)), Decimal(parts.ElementAtOrDefault(2))) : default;

    public Color ColourByName(string key) => EventStatics.GetColorFromName(Text(key));

    /// <summary>Returns a list within the description as JSON text. Throws if it is missing.</summary>
    public string Json(string key) => source[key]?.ToJsonString(asWritten) ?? throw new FormatException($"{key} is missing");

    /// <summary>Returns a colour written as "#FFCC00" or by name; white if it is invalid.</summary>
    public Color Ink(string key) => Morvane.Engine.Ink.TryParse(Text(key), out var colour) ? colour : Color.White;

    /// <summary>Returns a colour written as three fractions such as "255/255". Throws if it is not.</summary>
    public Color Colour(string key) => Array(key) is { Count: 3 } parts
        ? EventStatics.GetColorFromComplexStr(TextOf(parts[0]), TextOf(parts[1]), TextOf(parts[2]))
        : throw new FormatException($"{key} must be three fractions");

    /// <summary>
    /// Returns a date such as "29/05/2017 12:30:00", which is half past midnight: the hours are in 12-hour format
    /// without AM or PM. Throws if it is invalid.
    /// </summary>
    public DateTime Date(string key) => DateTime.TryParseExact(Text(key), "dd/MM/yyyy hh:mm:ss", culture, DateTimeStyles.None, out var date)
        || DateTime.TryParseExact(Text(key), "dd/MM/yyyy 00:mm:ss", culture, DateTimeStyles.None, out date)
        ? date
        : throw new FormatException($"{key} is no date: '{Text(key)}'");

    List<JsonNode?> Array(string key) => source[key] is JsonArray array ? [.. array] : [];

    static string TextOf(JsonNode? value) => EventStatics.StringReplace(value?.ToJsonString(asWritten) ?? "");

    internal static int IntOf(JsonNode? value) => int.TryParse(TextOf(value), NumberStyles.Integer, culture, out int number) ? number : 0;

    internal static float Decimal(JsonNode? value) => float.TryParse(TextOf(value), NumberStyles.Float, culture, out float number) ? number : 0;
}
