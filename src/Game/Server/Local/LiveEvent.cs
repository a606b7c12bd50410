using System.Globalization;
using System.Text.Json.Nodes;
using Morvane.Engine;

namespace QProject;

/// <summary>
/// One run of a live event. It provides the event's description, the server's responses and the bundles as finished
/// downloads. The game handles them as if they came from a real server.
/// </summary>
public sealed class LiveEvent
{
    internal const string DayFormat = "yyyy-MM-dd";

    // Progress is also saved by the event's number. The numbers of consecutive events repeat only after eleven years.
    const int FirstNumber = 2, NumberCount = 248, DaysPerNumber = 14 + EventCalendar.QuietDays;

    JsonObject? description;

    internal LiveEvent(LiveEventFile file, DateTime firstDay) => (File, FirstDay) = (file, firstDay);

    internal LiveEventFile File { get; }

    public DateTime FirstDay { get; }

    /// <summary>The day after the last one.</summary>
    public DateTime End => FirstDay.AddDays(File.Days);

    /// <summary>
    /// When the event is removed from the map. Trials and item exchanges end when the server's day ends,
    /// which is some hours after the player's day. Until then their timers run and tickets can be used.
    /// Events with crates include an item exchange.
    /// </summary>
    public DateTime ClosingTime => File.IsTrial || File.IsExchange || File.HasCrates
        ? End + (LiveEventResponses.ToServerDay(End) - LiveEventResponses.ToServerTime(End))
        : End;

    internal int Number => FirstNumber + DateOnly.FromDateTime(FirstDay).DayNumber / DaysPerNumber % NumberCount;

    /// <summary>The default description, with the changes of this event.</summary>
    JsonObject Description => description ??= Describe();

    /// <summary>Returns a name that no other run of any event has.</summary>
    public override string ToString() => $"{File.Name}@{FirstDay.ToString(DayFormat, CultureInfo.InvariantCulture)}";

    /// <summary>Returns the run with this name; null if there is no such event.</summary>
    public static LiveEvent? Find(string runName) =>
        runName.Split('@') is [var name, var day]
        && LiveEventFile.All.FirstOrDefault(file => file.Name == name) is { } file
        && DateTime.TryParseExact(day, DayFormat, CultureInfo.InvariantCulture, DateTimeStyles.None, out var date)
            ? new LiveEvent(file, date)
            : null;

    /// <param name="name">
    /// The name of an event, which starts today, or on another day with a suffix such as "@2026-03-05".
    /// </param>
    public static LiveEvent Parse(string name) => Find(name.Contains('@') ? name : $"{name}@{Clock.LocalNow.ToString(DayFormat, CultureInfo.InvariantCulture)}")
        ?? throw new HostException($"There is no event {name}. Events are: {string.Join(", ", LiveEventFile.All.Select(static file => file.Name))}, "
            + $"{LocalServer.Calendar} and {LocalServer.None}. To set the first day, write crates@2026-03-05");

    public void Begin()
    {
        PublishDescription();
        HttpClient.instance.server = new LiveEventResponses(this).Handle;
        if (File.IsLazy)
            DownloadManager.FinishedDownloads[NetworkInfos.CDN_FILE_EVENT_BUNDLE] = ["DataEvents"];
        DownloadManager.FinishedDownloads[NetworkInfos.CDN_FILE_EVENTMULTI_BUNDLE] = ["DataEvents"];
        DownloadManager.FinishedDownloads[NetworkInfos.CDN_FILE_POPUP_IMAGE] = [LiveEventFile.Folder + "/Popup", "Pictures/grounds"];
    }

    void PublishDescription()
    {
        if (File.DescribeExchange() is { } exchange)
            EventIconOnMapController.DescriptionOverride = AddDates(exchange);
        EventStatics.DescriptionOverride = (Description.ToJsonString(), $"The description of {this}");
    }

    /// <summary>Called when the event has ended. Pays the rewards that the player has reached but not claimed.</summary>
    public void PayUnclaimed()
    {
        PublishDescription();
        EventStatics.LoadConfig();
        Game.lazyEventController.OrNull()?.SaveUnclaimedRewards(File.IsLazy);
        Game.SaveGameLocal();           // claims are saved under this event's names, which are reset below
        (EventStatics.DescriptionOverride, EventIconOnMapController.DescriptionOverride) = (null, null);
    }

    /// <summary>Whether a skin or a pair of gloves is one of the event's prizes. Crates contain no gloves.</summary>
    public bool HasPrize(SkinRecord prize) => prize switch
    {
        HandSkinRecord glove => File.IsLazy && !File.HasCrates && $"{Description["EVENT_GLOVE"]}" == glove.picName,
        WeaponSkinRecord skin when File.IsLazy => IsSkin(skin, "EVENT_FARM_GUN", "EVENT_FARM_SKIN_ID") || IsSkin(skin, "EVENT_PAY_GUN", "EVENT_PAY_SKIN_ID"),
        WeaponSkinRecord skin => File.IsTrial && IsSkin(skin, "MONKEY_EVENT_GUN_NAME", "MONKEY_EVENT_SKIN_ID"),
        _ => false,
    };

    /// <summary>Whether the prize belongs to the ranks that require a purchase.</summary>
    public bool IsForBuyers(SkinRecord prize) => !File.HasCrates && IsSecondSkin(prize);

    /// <summary>Whether only few of the crates contain the prize.</summary>
    public bool IsRare(SkinRecord prize) => File.HasCrates && IsSecondSkin(prize);

    bool IsSecondSkin(SkinRecord prize) => File.IsLazy && prize is WeaponSkinRecord skin && IsSkin(skin, "EVENT_PAY_GUN", "EVENT_PAY_SKIN_ID");

    bool IsSkin(WeaponSkinRecord skin, string gun, string number) =>
        $"{Description[gun]}" == skin.picName && EventDescription.ToInt(Description[number]) == skin.index;

    JsonObject Describe()
    {
        var keys = File.Describe(EventCalendar.CountRunsBefore(File, FirstDay));
        keys["CRT_EVT_CODENAME"] = ToString();
        (keys["CRT_EVT_CODENUMBER"], keys["MONKEY_EVENT_CODE_NUMBER"]) = (Number, Number);
        if (File.IsLazy)
            (keys["TIME_START"], keys["TIME_END"]) = (FormatDay(FirstDay), FormatDay(End));
        return keys;
    }

    /// <summary>
    /// Adds the dates to the description of an item exchange, and returns it as JSON. Items drop until one day
    /// before the end. In events with crates they drop until the end, together with the coins that open the crates.
    /// </summary>
    string AddDates(JsonObject exchange)
    {
        exchange["startdate"] = FormatServerDay(LiveEventResponses.ToServerTime(FirstDay));
        exchange["enddateitemdropping"] = FormatServerDay(LiveEventResponses.ToServerDay(File.HasCrates ? End : End.AddDays(-1)));
        exchange["enddateexchangingitem"] = FormatServerDay(LiveEventResponses.ToServerDay(End));
        foreach (var row in exchange["requirelist"]!.AsArray())
            row!["eventitemid"] = ToString();
        return exchange.ToJsonString();
    }

    static string FormatServerDay(DateTime day) => day.ToString("yyyy/MM/dd", CultureInfo.InvariantCulture);

    static string FormatDay(DateTime day) => day.ToString("dd/MM/yyyy 00:00:00", CultureInfo.InvariantCulture);
}
