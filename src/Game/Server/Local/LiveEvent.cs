using System.Globalization;
using System.Text.Json.Nodes;
using Morvane.Engine;

namespace QProject;

/// <summary>
/// One run of a live event: its description, the answers of a server that knows of it, and its bundles as finished downloads. The game
/// takes all that as if it came from afar.
/// </summary>
/// <param name="name">One of the files in content/DataEvents/Live.</param>
public sealed class LiveEvent(string name, DateTime firstDay)
{
    const string Folder = "DataEvents/Live", Exchange = "exchange", Trial = "trial", DayForm = "yyyy-MM-dd";

    // Progress is saved by number, too: those of the events that follow each other differ for eleven years.
    const int FirstNumber = 2, Numbers = 248, DaysOfNumber = 14 + EventCalendar.QuietDays;

    public DateTime FirstDay => firstDay;

    /// <summary>The day after its last one.</summary>
    public DateTime End => firstDay.AddDays(DaysOf(name));

    /// <summary>
    /// The moment at which it is taken from the map. The trial's games and the exchange end with a day of the server's, some hours after the player's:
    /// until then their clocks run, and tickets can be used.
    /// </summary>
    public DateTime Closing => name is Trial or Exchange ? End + (LiveEventAnswers.DayAtServer(End) - LiveEventAnswers.AtServer(End)) : End;

    /// <summary>One of those that dress zombies and have a screen of their own; the others stand beside them.</summary>
    bool IsLazy => name is "crates" or "ladder" or "boss";

    internal int Number => FirstNumber + DateOnly.FromDateTime(firstDay).DayNumber / DaysOfNumber % Numbers;

    static IEnumerable<string> Names => Directory.EnumerateFiles(Path.Combine(Resources.Folder, Folder), "*.json")
        .Select(static file => Path.GetFileNameWithoutExtension(file)).Order(StringComparer.Ordinal);

    public static int DaysOf(string name) => name == Trial ? 28 : 14;

    /// <summary>No other run of any event is called so.</summary>
    public override string ToString() => $"{name}@{firstDay.ToString(DayForm, CultureInfo.InvariantCulture)}";

    /// <summary>The run of this name; null when there is no such event.</summary>
    public static LiveEvent? Find(string run) => run.Split('@') is [var name, var day] && Names.Contains(name)
        && DateTime.TryParseExact(day, DayForm, CultureInfo.InvariantCulture, DateTimeStyles.None, out var date) ? new LiveEvent(name, date) : null;

    /// <param name="wish">The name of an event, and with "@2026-03-05" behind it another first day than today.</param>
    public static LiveEvent Parse(string wish) => Find(wish.Contains('@') ? wish : new LiveEvent(wish, Clock.LocalNow).ToString())
        ?? throw new HostException($"There is no event {wish}. Events are: {string.Join(", ", Names)}, each also with a first day such as crates@2026-03-05, "
            + $"{LocalServer.Calendar} and {LocalServer.None}");

    public void Begin()
    {
        GiveDescription();
        HttpClient.instance.server = new LiveEventAnswers(name, firstDay, End).Answer;
        if (IsLazy)
            DownloadManager.FinishedDownloads[NetworkInfos.CDN_FILE_EVENT_BUNDLE] = ["DataEvents"];
        DownloadManager.FinishedDownloads[NetworkInfos.CDN_FILE_EVENTMULTI_BUNDLE] = ["DataEvents"];
        DownloadManager.FinishedDownloads[NetworkInfos.CDN_FILE_POPUP_IMAGE] = [Folder + "/Popup", "Pictures/grounds"];
    }

    void GiveDescription()
    {
        // Where an event has crates, the things of an exchange are what the dead drop of its tokens.
        if (name is Exchange or "crates")
            EventIconOnMapController.GivenDescription = DescribeExchange();
        EventStatics.GivenDescription = Describe().ToJsonString();
    }

    /// <summary>The event is over: pays what the player has reached and did not claim.</summary>
    public void PayUnclaimed()
    {
        GiveDescription();
        EventStatics.LoadConfig();
        QSystem.instance.lazyEventController.OrNull()?.PromiseUnclaimed(IsLazy);
        EventStatics.GivenDescription = EventIconOnMapController.GivenDescription = null;
    }

    /// <summary>Whether a skin or a pair of gloves is among its prizes.</summary>
    public bool Gives(SkinRecord prize) => (name, prize) switch
    {
        ("ladder" or "boss", HandSkinRecord glove) => Describe()["EVENT_GLOVE"]!.ToString() == glove.picName,
        ("crates" or "ladder" or "boss", WeaponSkinRecord skin) => IsOne(skin, "EVENT_FARM_GUN", "EVENT_FARM_SKIN_ID") || IsOne(skin, "EVENT_PAY_GUN", "EVENT_PAY_SKIN_ID"),
        (Trial, WeaponSkinRecord skin) => IsOne(skin, "MONKEY_EVENT_GUN_NAME", "MONKEY_EVENT_SKIN_ID"),
        _ => false,
    };

    bool IsOne(WeaponSkinRecord skin, string gun, string number) =>
        Describe() is var description && description[gun]!.ToString() == skin.picName && (int)description[number]! == skin.index;

    /// <summary>The description that came with the game, with what is this event's own.</summary>
    JsonObject Describe()
    {
        var description = JsonNode.Parse(Resources.Text("DataEvents/eventConfigs")!)!.AsObject();
        var own = JsonNode.Parse(Resources.Text($"{Folder}/{name}")!)!.AsObject();
        if (name != Exchange)
            Add(own);
        // Each time it has other prizes.
        if (own["RUNS"] is JsonArray runs)
            Add(runs[Math.Abs(EventCalendar.RoundOf(firstDay)) % runs.Count]!.AsObject());
        description["CRT_EVT_CODENAME"] = ToString();
        (description["CRT_EVT_CODENUMBER"], description["MONKEY_EVENT_CODE_NUMBER"]) = (Number, Number);
        if (IsLazy)
            (description["TIME_START"], description["TIME_END"]) = (Day(firstDay), Day(End));
        return description;

        void Add(JsonObject keys)
        {
            foreach (var (key, value) in keys)
                description[key] = value?.DeepClone();
        }
    }

    /// <summary>Things drop until a day before the end.</summary>
    string DescribeExchange()
    {
        var description = JsonNode.Parse(Resources.Text($"{Folder}/{Exchange}")!)!.AsObject();
        description["startdate"] = ServerDay(LiveEventAnswers.AtServer(firstDay));
        description["enddateitemdropping"] = ServerDay(LiveEventAnswers.DayAtServer(End.AddDays(-1)));
        description["enddateexchangingitem"] = ServerDay(LiveEventAnswers.DayAtServer(End));
        foreach (var row in description["requirelist"]!.AsArray())
            row!["eventitemid"] = ToString();
        return description.ToJsonString();
    }

    static string ServerDay(DateTime day) => day.ToString("yyyy/MM/dd", CultureInfo.InvariantCulture);

    static string Day(DateTime day) => day.ToString("dd/MM/yyyy 00:00:00", CultureInfo.InvariantCulture);
}
