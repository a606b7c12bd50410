using System.Text.Json.Nodes;
using XQSDK;

namespace LAdModule;

/// <summary>How often videos are shown in one place.</summary>
/// <param name="position">Number of the place, which the game passes when it requests a video.</param>
/// <param name="mPushRate">For videos that start by themselves: the percentage of requests that are granted.</param>
/// <param name="maxPlayTimeOneDay">The maximum number of videos per day, minus one.</param>
public sealed record AdCoverParam(int position, int mPushRate, int maxPlayTimeOneDay)
{
    /// <summary>Returns null for an entry without a place.</summary>
    public static AdCoverParam? Parse(JsonObject? json) =>
        json.optInt("site", int.MinValue) is var site and not int.MinValue
            ? new AdCoverParam(site, json.optInt("rate", 0), json.optInt("limit", 0))
            : null;
}
