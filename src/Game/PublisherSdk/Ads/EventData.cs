using System.Text.Json.Nodes;
using XQSDK;

namespace LAdModule;

/// <summary>What the phone tells of a video.</summary>
public sealed record EventData(string channel, string unit, AdType poolType)
{
    /// <summary>A text that cannot be read is about no video.</summary>
    public static EventData Parse(string data)
    {
        var sent = (QProject.HttpClient.ReadJson(data) as JsonObject).optJson("revert");
        return new(sent.optString("channel", ""), sent.optString("unit", ""), (AdType)sent.optInt("pool", (int)AdType.Null));
    }

    public AdDetail? FindAd() => PushDataManager.findAdDetail(poolType, channel, unit);
}
