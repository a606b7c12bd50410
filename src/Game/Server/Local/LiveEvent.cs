using System.Globalization;
using System.Text.Json.Nodes;
using Morvane.Engine;

namespace QProject;

/// <summary>
/// A live event for one run of the game, for those who look at it: its description, the answers of a server that knows of it, and
/// its bundles as finished downloads. How the game takes all that is the same as ever.
/// </summary>
public sealed class LiveEvent
{
    const string Folder = "DataEvents/Live", Exchange = "exchange";

    /// <summary>The event's own days, in which it can be played.</summary>
    const int Days = 14;

    readonly string name;
    readonly DateTime firstDay;

    /// <param name="wish">One of the names, and with "@2026-03-05" behind it another first day than today.</param>
    LiveEvent(string wish)
    {
        (name, firstDay) = wish.Split('@') switch
        {
            [var today] => (today, Clock.LocalNow.Date),
            [var other, var day] when DateTime.TryParseExact(day, "yyyy-MM-dd", CultureInfo.InvariantCulture, DateTimeStyles.None, out var date) => (other, date),
            _ => throw new HostException($"--events wants a name, or one with a first day such as crates@2026-03-05, not {wish}"),
        };
        if (!Names.Contains(name))
            throw new HostException($"There is no event {name}. Events are: {string.Join(", ", Names)}");
    }

    /// <summary>One of those that dress zombies and have a screen of their own; the others stand beside them.</summary>
    bool IsLazy => name is "crates" or "ladder" or "boss";

    static IEnumerable<string> Names => Directory.EnumerateFiles(Path.Combine(Resources.Folder, Folder), "*.json")
        .Select(static file => Path.GetFileNameWithoutExtension(file)).Order(StringComparer.Ordinal);

    /// <summary>Before the first frame.</summary>
    public static void Begin(string wish)
    {
        var live = new LiveEvent(wish);
        // Where an event has crates, the things of an exchange are what the dead drop of its tokens.
        if (live.name is Exchange or "crates")
            EventIconOnMapController.GivenDescription = live.DescribeExchange();
        if (live.name != Exchange)
            EventStatics.GivenDescription = live.Describe();
        var answers = new LiveEventAnswers(live.name, live.firstDay, LiveEventAnswers.MidnightAtServer(live.firstDay.AddDays(Days)));
        HttpClient.FirstServer = answers.Answer;
        if (live.IsLazy)
            DownloadManager.FinishedDownloads[NetworkInfos.CDN_FILE_EVENT_BUNDLE] = ["DataEvents"];
        DownloadManager.FinishedDownloads[NetworkInfos.CDN_FILE_EVENTMULTI_BUNDLE] = ["DataEvents"];
        DownloadManager.FinishedDownloads[NetworkInfos.CDN_FILE_POPUP_IMAGE] = [Folder + "/Popup", "Pictures/grounds"];
    }

    /// <summary>The description that came with the game, with what is this event's own.</summary>
    string Describe()
    {
        var description = JsonNode.Parse(Resources.Text("DataEvents/eventConfigs")!)!.AsObject();
        foreach (var (key, value) in JsonNode.Parse(Resources.Text($"{Folder}/{name}")!)!.AsObject())
            description[key] = value?.DeepClone();
        if (IsLazy)
            (description["TIME_START"], description["TIME_END"]) = (Day(firstDay), Day(firstDay.AddDays(Days)));
        return description.ToJsonString();
    }

    /// <summary>Things drop until a day before the end.</summary>
    string DescribeExchange()
    {
        var description = JsonNode.Parse(Resources.Text($"{Folder}/{Exchange}")!)!.AsObject();
        description["startdate"] = ServerDay(firstDay);
        description["enddateitemdropping"] = ServerDay(firstDay.AddDays(Days - 1));
        description["enddateexchangingitem"] = ServerDay(firstDay.AddDays(Days));
        return description.ToJsonString();
    }

    static string ServerDay(DateTime day) => LiveEventAnswers.AtServer(day).ToString("yyyy/MM/dd", CultureInfo.InvariantCulture);

    static string Day(DateTime day) => day.ToString("dd/MM/yyyy 00:00:00", CultureInfo.InvariantCulture);
}
