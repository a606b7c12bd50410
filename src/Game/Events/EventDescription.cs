using System.Globalization;
using System.Numerics;
using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Nodes;
using Morvane.Engine;

namespace QProject;

/// <summary>
/// Reads the description of a live event. It comes from servers of many ages: numbers and flags may stand in quotes, and what is
/// missing or makes no sense reads as nothing.
/// </summary>
sealed class EventDescription(JsonObject source)
{
    static readonly JsonSerializerOptions asWritten = new() { Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };

    static readonly CultureInfo culture = CultureInfo.InvariantCulture;

    static readonly Dictionary<string, Color> colours = new()
    {
        ["RED"] = new(1, 0, 0), ["GREEN"] = new(0, 1, 0), ["BLUE"] = new(0, 0, 1), ["CYAN"] = new(0, 1, 1), ["MAGENTA"] = new(1, 0, 1),
        ["YELLOW"] = new(1, 235 / 255f, 4 / 255f), ["BLACK"] = Color.Black, ["GRAY"] = new(0.5f, 0.5f, 0.5f), ["GREY"] = new(0.5f, 0.5f, 0.5f),
    };

    /// <summary>What can be wrong with a text from outside: cut, doubled, of another kind, too large, or about something that nobody knows.</summary>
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

    public Color ColourByName(string key) => colours.GetValueOrDefault(Text(key), Color.White);

    /// <summary>As "#FFCC00" or by name; white for what is no colour.</summary>
    public Color Ink(string key) => Morvane.Engine.Ink.TryParse(Text(key), out var colour) ? colour : Color.White;

    /// <summary>Three fractions such as "255/255". Fails without them.</summary>
    public Color Colour(string key) => Array(key) is { Count: 3 } parts
        ? new(Fraction(parts[0]), Fraction(parts[1]), Fraction(parts[2]))
        : throw new FormatException($"{key} must be three fractions");

    /// <summary>As "29/05/2017 12:30:00", which is half past midnight: the hours are those of a clock with hands.</summary>
    public DateTime Date(string key) => DateTime.TryParseExact(Text(key), "dd/MM/yyyy hh:mm:ss", culture, DateTimeStyles.None, out var date)
        || DateTime.TryParseExact(Text(key), "dd/MM/yyyy 00:mm:ss", culture, DateTimeStyles.None, out date)
        ? date
        : throw new FormatException($"{key} is no date: '{Text(key)}'");

    /// <summary>What an event sells. Fails when a product has no value.</summary>
    public List<EventBundleIAPInfo> Products(string key) => [.. Objects(key).Select(product =>
        new EventBundleIAPInfo(IntOf(product["index"]), PlainText(product["iap"]), Decimal(product["price"]), PlainText(product["type"]),
            int.Parse(PlainText(product["value"]) ?? "", NumberStyles.Integer, culture)))];

    public List<EventBundleIAPInfoLite> DynamicProducts(string key) => [.. Objects(key)
        .Select(static product => new EventBundleIAPInfoLite(IntOf(product["index"]), PlainText(product["newiap"])))
        .Where(static product => product.index != -1)];

    public List<MiniEventInfo> MiniEvents(string key) => [.. Objects(key).Select(static terms => new MiniEventInfo(IntOf(terms["week"]),
        IntOf(terms["form"]), IntOf(terms["gameplay"]), IntOf(terms["ticketperday"]), IntOf(terms["maxtimebuy"]), IntOf(terms["price"]),
        IntOf(terms["ticketonetimebuy"])))];

    List<JsonNode?> Array(string key) => source[key] is JsonArray array ? [.. array] : [];

    IEnumerable<JsonObject> Objects(string key) => source[key] is JsonArray array
        ? array.OfType<JsonObject>()
        : throw new FormatException($"{key} must be a list");

    static string TextOf(JsonNode? value) => value?.ToJsonString(asWritten).Replace("\"", "") ?? "";

    static string? PlainText(JsonNode? value) => value?.ToString();

    static int IntOf(JsonNode? value) => int.TryParse(TextOf(value), NumberStyles.Integer, culture, out int number) ? number : 0;

    static float Decimal(JsonNode? value) => float.TryParse(TextOf(value), NumberStyles.Float, culture, out float number) ? number : 0;

    static float Fraction(JsonNode? value) => TextOf(value).Split('/') is [var above, var below]
        ? float.Parse(above, NumberStyles.Float, culture) / float.Parse(below, NumberStyles.Float, culture)
        : throw new FormatException($"'{value}' is no fraction");
}
