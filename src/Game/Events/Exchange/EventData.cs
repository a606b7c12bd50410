using System.Globalization;
using System.Text.Json.Nodes;
using Morvane.Engine;

namespace QProject;

/// <summary>An item exchange: its dates, the item that drops, and the rewards.</summary>
public sealed class EventData
{
    const string None = "noevent";

    public string mapIcon = "", eventItemIcon = "";
    public DateTime startDate, endDateItemDropping, endDateExchangingItem;

    /// <summary>Percentage of the gifts in battles that are items of the event.</summary>
    public float droppingRate;
    public List<EventItemData> requireList = [];

    /// <summary>Whether the exchange runs now, decided when its data is read.</summary>
    public bool isActive;

    /// <summary>Id of the item that drops.</summary>
    public string currentIdEventItem => requireList is [.., var last] ? last.idEventItem : "";

    static long Now => Server.lServerTime;

    /// <summary>Ticks until the items stop dropping.</summary>
    public long DropTicksLeft => endDateItemDropping.ToFileTime() - Now;

    public long ExchangeTicksLeft => endDateExchangingItem.ToFileTime() - Now;

    /// <param name="text">The description. An invalid one is logged, and results in no event.</param>
    public EventData(string? text)
    {
        text = text?.Trim().Trim('"');
        if (text is null or "" or None)
            return;
        try
        {
            Read(JsonNode.Parse(text)!.AsObject());
            isActive = startDate.ToFileTime() <= Now && ExchangeTicksLeft >= 0;
        }
        catch (Exception error) when (EventDescription.IsInvalidInput(error))
        {
            requireList = [];
            Log.Error($"The item exchange cannot be read: {error.Message}");
        }
    }

    void Read(JsonObject source)
    {
        if (source["requirelist"] is not JsonArray rows)
            throw new FormatException("requirelist must be a list");
        requireList = [.. rows.Select(static (row, index) => new EventItemData(
            Text(row!, "eventitemid"), $"{Text(row!, "eventitemid")}{(char)('A' + index)}", SavedText.ParseInt(Text(row!, "eventitemamout")),
            (eEventReward)SavedText.ParseInt(Text(row!, "rewarditemid")), SavedText.ParseInt(Text(row!, "rewarditemamout"))))];
        (mapIcon, eventItemIcon) = (Text(source, "mapicon"), Text(source, "eventitemicon"));
        startDate = Date(source, "startdate");
        endDateItemDropping = Date(source, "enddateitemdropping");
        endDateExchangingItem = Date(source, "enddateexchangingitem");
        droppingRate = SavedText.ParseFloat(Text(source, "droppingrate"));
    }

    static string Text(JsonNode source, string key) => source[key]?.ToString() ?? throw new FormatException($"{key} is missing");

    static DateTime Date(JsonNode source, string key) => DateTime.ParseExact(Text(source, key), "yyyy/MM/dd", CultureInfo.InvariantCulture);
}
