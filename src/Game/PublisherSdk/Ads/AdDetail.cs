using System.Globalization;
using System.Text.Json.Nodes;

namespace LAdModule;

/// <summary>One video of a network. Pools and loaders share the object.</summary>
public sealed class AdDetail
{
    const int Fields = 7;

    /// <summary>The network that has it.</summary>
    public required string mAdPlat { get; init; }
    public required string mAdAppID { get; init; }
    public required string mAdAppKey { get; init; }
    public required string mAdUnitID { get; init; }
    public required AdType mAdUnitType { get; init; }

    /// <summary>How often a day it may be shown.</summary>
    public int mAdUnitLimit { get; init; }

    /// <summary>What a thousand shows earn: the best are shown first.</summary>
    public float mAdUnitECPM { get; init; }

    // How the last wish wanted it shown.
    public bool bottom { get; set; }
    public string? bgColor { get; set; }

    /// <summary>Reads "network|app|key|video|type|limit|earnings"; null for what is none.</summary>
    public static AdDetail? Parse(string text)
    {
        string[] parts = text.Split('|', StringSplitOptions.TrimEntries);
        if (parts.Length < Fields || parts[0] == "" || !TryReadWhole(parts[4], out int type) || type == (int)AdType.Null)
            return null;
        _ = TryReadWhole(parts[5], out int limit);
        _ = float.TryParse(parts[6], CultureInfo.InvariantCulture, out float earnings);
        return new AdDetail
        {
            mAdPlat = parts[0], mAdAppID = parts[1], mAdAppKey = parts[2], mAdUnitID = parts[3],
            mAdUnitType = (AdType)type, mAdUnitLimit = limit, mAdUnitECPM = earnings,
        };
    }

    static bool TryReadWhole(string text, out int number) => int.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out number);

    /// <summary>Goes out with every request, and comes back with each answer to it.</summary>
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
