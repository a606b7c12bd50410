using System.Globalization;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace QProject;

/// <summary>
/// Reads the fields of a JSON object by their keys. If a key is missing, null or unsuitable, the field keeps its value.
/// </summary>
sealed class RecordJson(JsonObject source)
{
    public bool Has(string key) => source[key] != null;

    public bool IsArray(string key) => source[key] is JsonArray;

    public void Field(string key, ref int value) => value = Int(source[key]) ?? value;

    public void Field(string key, ref long value) => value = Long(source[key]) ?? value;

    public void Field(string key, ref float value) => value = Float(source[key]) ?? value;

    public void Field(string key, ref bool value) => value = Flag(source[key]) ?? value;

    public void Field(string key, ref string? value) => value = Text(source[key]) ?? value;

    /// <summary>Reads an integer that is written as text, so that it keeps all of its digits.</summary>
    public void Decimal(string key, ref int value)
    {
        if (int.TryParse(Text(source[key]), NumberStyles.Integer, CultureInfo.InvariantCulture, out int number))
            value = number;
    }

    public void Decimal(string key, ref long value)
    {
        if (long.TryParse(Text(source[key]), NumberStyles.Integer, CultureInfo.InvariantCulture, out long number))
            value = number;
    }

    /// <summary>Only an array replaces the values.</summary>
    public void Array<T>(string key, ref T[]? values, Func<JsonNode?, T?> read) where T : struct
    {
        if (source[key] is JsonArray)
            values = [.. Elements(key, read)];
    }

    /// <summary>Any value replaces the list. If it is not an array, the list is then empty.</summary>
    public void List(string key, ref List<int> values)
    {
        if (Has(key))
            values = [.. Elements(key, Int)];
    }

    public void List(string key, ref List<string> values)
    {
        if (Has(key))
            values = [.. Objects(key).Select(Text).OfType<string>()];
    }

    /// <summary>
    /// Reads an array of objects with a "key" and a "value". If a key occurs several times, the last one counts.
    /// </summary>
    public void Pairs<TKey, TValue>(string key, ref Dictionary<TKey, TValue> pairs,
        Func<JsonNode?, TKey?> readKey, Func<JsonNode?, TValue?> readValue)
        where TKey : struct where TValue : struct
    {
        if (!Has(key))
            return;
        pairs = [];
        foreach (var pair in Objects(key).OfType<JsonObject>())
            if (readKey(pair["key"]) is { } name && readValue(pair["value"]) is { } value)
                pairs[name] = value;
    }

    public void Pairs(string key, ref Dictionary<int, int> pairs) => Pairs(key, ref pairs, Int, Int);

    public void Pairs(string key, ref Dictionary<int, long> pairs) => Pairs(key, ref pairs, Int, Long);

    public void Pairs(string key, ref Dictionary<int, bool> pairs) => Pairs(key, ref pairs, Int, Flag);

    public void Pairs(string key, ref Dictionary<string, int> pairs)
    {
        if (!Has(key))
            return;
        pairs = [];
        foreach (var pair in Objects(key).OfType<JsonObject>())
            if (Text(pair["key"]) is { } name && Int(pair["value"]) is { } value)
                pairs[name] = value;
    }

    public void Pairs(string key, ref Dictionary<int, string> pairs)
    {
        if (!Has(key))
            return;
        pairs = [];
        foreach (var pair in Objects(key).OfType<JsonObject>())
            if (Int(pair["key"]) is { } number && Text(pair["value"]) is { } value)
                pairs[number] = value;
    }

    /// <summary>Returns the objects in an array; none if the value is not an array.</summary>
    public IEnumerable<JsonObject> Entries(string key) => Objects(key).OfType<JsonObject>();

    /// <summary>Returns the numbers in the fields of an object; 0 for missing fields.</summary>
    public static int[] Ints(JsonNode? entry, params string[] fields) =>
        [.. fields.Select(field => Int((entry as JsonObject)?[field]) ?? 0)];

    public static int? Int(JsonNode? node) =>
        Number(node) is >= int.MinValue and <= int.MaxValue and var number ? (int)number : null;

    public static long? Long(JsonNode? node) => Number(node) is { } number ? (long)number : null;

    public static float? Float(JsonNode? node) => (float?)Number(node);

    public static bool? Flag(JsonNode? node) => node?.GetValueKind() switch
    {
        JsonValueKind.True => true,
        JsonValueKind.False => false,
        _ => null,
    };

    public static string? Text(JsonNode? node) => node?.GetValueKind() == JsonValueKind.String ? node.GetValue<string>() : null;

    static double? Number(JsonNode? node) => node?.GetValueKind() == JsonValueKind.Number
        ? double.Parse(node.ToJsonString(), CultureInfo.InvariantCulture)
        : null;

    IEnumerable<JsonNode?> Objects(string key) => source[key] as JsonArray ?? [];

    IEnumerable<T> Elements<T>(string key, Func<JsonNode?, T?> read) where T : struct =>
        Objects(key).Select(read).OfType<T>();
}
