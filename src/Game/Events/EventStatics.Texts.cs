using System.Globalization;
using System.Text.Json.Nodes;
using Morvane.Engine;

namespace QProject;

// Parses colours and lists in the descriptions of events.
public static partial class EventStatics
{
    static readonly Dictionary<string, Color> colours = new()
    {
        ["RED"] = new(1, 0, 0), ["GREEN"] = new(0, 1, 0), ["BLUE"] = new(0, 0, 1), ["CYAN"] = new(0, 1, 1), ["MAGENTA"] = new(1, 0, 1),
        ["YELLOW"] = new(1, 235 / 255f, 4 / 255f), ["BLACK"] = Color.Black, ["GRAY"] = new(0.5f, 0.5f, 0.5f), ["GREY"] = new(0.5f, 0.5f, 0.5f),
    };

    /// <summary>Removes quotation marks.</summary>
    public static string StringReplace(string text) => text.Replace("\"", "");

    /// <summary>Parses a fraction such as "69/255".</summary>
    public static float GetFloat(string text) => StringReplace(text).Split('/') is [var numerator, var denominator]
        ? SavedText.ParseFloat(numerator) / SavedText.ParseFloat(denominator)
        : throw new FormatException($"'{text}' is no fraction");

    /// <summary>Returns white for an unknown name.</summary>
    public static Color GetColorFromName(string name) => colours.GetValueOrDefault(name, Color.White);

    /// <summary>Returns a colour from three fractions such as "69/255".</summary>
    public static Color GetColorFromComplexStr(string red, string green, string blue) => new(GetFloat(red), GetFloat(green), GetFloat(blue));

    /// <summary>Parses the event's products. Throws if one has no value.</summary>
    public static List<EventBundleIAPInfo> ConvertStringToListEventIAPInfo(string text) => [.. ParseObjects(text).Select(static product =>
        new EventBundleIAPInfo(EventDescription.ToInt(product["index"]), product["iap"]?.ToString(), EventDescription.ToFloat(product["price"]),
            product["type"]?.ToString(), int.Parse(product["value"]?.ToString() ?? "", NumberStyles.Integer, CultureInfo.InvariantCulture)))];

    /// <summary>Parses the products that give another pack during an event; -1 means none.</summary>
    public static List<EventBundleIAPInfoLite> ConvertStringToListEventIAPInfoLite(string text) => [.. ParseObjects(text)
        .Select(static product => new EventBundleIAPInfoLite(EventDescription.ToInt(product["index"]), product["newiap"]?.ToString()))
        .Where(static product => product.index != -1)];

    /// <summary>Parses the settings of the crossbow trial's mini games.</summary>
    public static List<MiniEventInfo> ConvertStringToListEventTicketInfo(string text) => [.. ParseObjects(text).Select(static settings => new MiniEventInfo(
        EventDescription.ToInt(settings["week"]), EventDescription.ToInt(settings["form"]), EventDescription.ToInt(settings["gameplay"]),
        EventDescription.ToInt(settings["ticketperday"]), EventDescription.ToInt(settings["maxtimebuy"]), EventDescription.ToInt(settings["price"]),
        EventDescription.ToInt(settings["ticketonetimebuy"])))];

    static IEnumerable<JsonObject> ParseObjects(string text) => JsonNode.Parse(text) is JsonArray list
        ? list.OfType<JsonObject>()
        : throw new FormatException($"'{text}' is no list");
}
