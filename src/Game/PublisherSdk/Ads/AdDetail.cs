using System.Globalization;
using System.Text.Json.Nodes;

namespace LAdModule;

/// <summary>A video of an ad network. Pools and loaders reference the same object.</summary>
public sealed class AdDetail
{
    const int FieldCount = 7;

    /// <summary>Name of the network.</summary>
    public required string mAdPlat { get; init; }
    public required string mAdAppID { get; init; }
    public required string mAdAppKey { get; init; }
    public required string mAdUnitID { get; init; }
    public required AdType mAdUnitType { get; init; }

    /// <summary>Maximum number of times it may be shown per day.</summary>
    public int mAdUnitLimit { get; init; }

    /// <summary>Earnings per thousand views. The highest come first.</summary>
    public float mAdUnitECPM { get; init; }

    // Layout from the last request to show it.
    public bool bottom { get; set; }
    public string? bgColor { get; set; }

    /// <summary>Parses "network|app|key|video|type|limit|earnings". Returns null if the text is invalid.</summary>
    public static AdDetail? Parse(string text)
    {
        string[] parts = text.Split('|', StringSplitOptions.TrimEntries);
        if (parts.Length < FieldCount || parts[0] == "" || !TryParseInt(parts[4], out int type) || type == (int)AdType.Null)
            return null;
        _ = TryParseInt(parts[5], out int limit);
        _ = float.TryParse(parts[6], CultureInfo.InvariantCulture, out float earnings);
        return new AdDetail
        {
            mAdPlat = parts[0], mAdAppID = parts[1], mAdAppKey = parts[2], mAdUnitID = parts[3],
            mAdUnitType = (AdType)type, mAdUnitLimit = limit, mAdUnitECPM = earnings,
        };
    }

    static bool TryParseInt(string text, out int number) => int.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out number);

    /// <summary>Sent with every request, and returned with each event about it.</summary>
    public JsonObject toJson(AdType poolType) => new()
    {
        ["channel"] = mAdPlat,
        ["ecpm"] = mAdUnitECPM,
        ["limit"] = mAdUnitLimit,
        ["unitType"] = (int)mAdUnitType,
        ["appId"] = mAdAppID,
        ["appKey"] = mAdAppKey,
        ["unit"] = mAdUnitID,
        ["pool"] = (int)poolType,
    };

    public override string ToString() => $"{mAdPlat}/{mAdUnitID}";
}
