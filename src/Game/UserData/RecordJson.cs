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

    public void Field(string key, ref int value) => value = GetInt(source[key]) ?? value;

    public void Field(string key, ref long value) => value = GetLong(source[key]) ?? value;

    public void Field(string key, ref float value) => value = GetFloat(source[key]) ?? value;

    public void Field(string key, ref bool value) => value = GetFlag(source[key]) ?? value;

    public void Field(string key, ref string? value) => value = GetText(source[key]) ?? value;

    /// <summary>Reads an integer that is written as text, so that it keeps all of its digits.</summary>
    public void Decimal(string key, ref int value)
    {
        if (int.TryParse(GetText(source[key]), NumberStyles.Integer, CultureInfo.InvariantCulture, out int number))
            value = number;
    }

    public void Decimal(string key, ref long value)
    {
        if (long.TryParse(GetText(source[key]), NumberStyles.Integer, CultureInfo.InvariantCulture, out long number))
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
            values = [.. Elements(key, GetInt)];
    }

    public void List(string key, ref List<string> values)
    {
        if (Has(key))
            values = [.. GetArray(key).Select(GetText).OfType<string>()];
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
        foreach (var pair in GetArray(key).OfType<JsonObject>())
            if (readKey(pair["key"]) is { } name && readValue(pair["value"]) is { } value)
                pairs[name] = value;
    }

    public void Pairs(string key, ref Dictionary<int, int> pairs) => Pairs(key, ref pairs, GetInt, GetInt);

    public void Pairs(string key, ref Dictionary<int, long> pairs) => Pairs(key, ref pairs, GetInt, GetLong);

    public void Pairs(string key, ref Dictionary<int, bool> pairs) => Pairs(key, ref pairs, GetInt, GetFlag);

    public void Pairs(string key, ref Dictionary<string, int> pairs)
    {
        if (!Has(key))
            return;
        pairs = [];
        foreach (var pair in GetArray(key).OfType<JsonObject>())
            if (GetText(pair["key"]) is { } name && GetInt(pair["value"]) is { } value)
                pairs[name] = value;
    }

    public void Pairs(string key, ref Dictionary<int, string> pairs)
    {
        if (!Has(key))
            return;
        pairs = [];
        foreach (var pair in GetArray(key).OfType<JsonObject>())
            if (GetInt(pair["key"]) is { } number && GetText(pair["value"]) is { } value)
                pairs[number] = value;
    }

    /// <summary>Returns the objects in an array; none if the value is not an array.</summary>
    public IEnumerable<JsonObject> GetObjects(string key) => GetArray(key).OfType<JsonObject>();

    /// <summary>Returns the numbers in the fields of an object; 0 for missing fields.</summary>
    public static int[] GetInts(JsonNode? entry, params string[] fields) =>
        [.. fields.Select(field => GetInt((entry as JsonObject)?[field]) ?? 0)];

    public static int? GetInt(JsonNode? node) =>
        Number(node) is >= int.MinValue and <= int.MaxValue and var number ? (int)number : null;

    public static long? GetLong(JsonNode? node) => Number(node) is { } number ? (long)number : null;

    public static float? GetFloat(JsonNode? node) => (float?)Number(node);

    public static bool? GetFlag(JsonNode? node) => node?.GetValueKind() switch
    {
        JsonValueKind.True => true,
        JsonValueKind.False => false,
        _ => null,
    };

    public static string? GetText(JsonNode? node) => node?.GetValueKind() == JsonValueKind.String ? node.GetValue<string>() : null;

    static double? Number(JsonNode? node) => node?.GetValueKind() == JsonValueKind.Number
        ? double.Parse(node.ToJsonString(), CultureInfo.InvariantCulture)
        : null;

    IEnumerable<JsonNode?> GetArray(string key) => source[key] as JsonArray ?? [];

    IEnumerable<T> Elements<T>(string key, Func<JsonNode?, T?> read) where T : struct =>
        GetArray(key).Select(read).OfType<T>();
}
