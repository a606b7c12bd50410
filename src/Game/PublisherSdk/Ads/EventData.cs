using System.Text.Json.Nodes;
using XQSDK;

namespace LAdModule;

/// <summary>Data of the phone's event about a video.</summary>
public sealed record EventData(string channel, string unit, AdType poolType)
{
    /// <summary>Parses the data. If it is invalid, the event belongs to no video.</summary>
    public static EventData Parse(string data)
    {
        var fields = (QProject.HttpClient.ReadJson(data) as JsonObject).optJson("revert");
        return new(fields.optString("channel", ""), fields.optString("unit", ""), (AdType)fields.optInt("pool", (int)AdType.Null));
    }

    public AdDetail? FindAd() => PushDataManager.findAdDetail(poolType, channel, unit);
}
