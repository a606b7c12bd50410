using System.Text.Json.Nodes;
using XQSDK;

namespace LAdModule;

/// <summary>How often videos come at one place.</summary>
/// <param name="position">The place, as the game names it when it asks for a video.</param>
/// <param name="mPushRate">Percent of the wishes that are granted, where videos come by themselves.</param>
/// <param name="maxPlayTimeOneDay">After so many videos of a day one more is shown, and then none.</param>
public sealed record AdCoverParam(int position, int mPushRate, int maxPlayTimeOneDay)
{
    /// <summary>Null for an entry without a place.</summary>
    public static AdCoverParam? Parse(JsonObject? json) =>
        json.optInt("site", int.MinValue) is var site and not int.MinValue
            ? new AdCoverParam(site, json.optInt("rate", 0), json.optInt("limit", 0))
            : null;
}
