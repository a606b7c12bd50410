using System.Globalization;
using System.Text.Json.Nodes;
using Morvane.Engine;

namespace QProject;

/// <summary>
/// The definition of a live event: a file in content/DataEvents/Live with all differences from the default description. Its
/// keys determine what opens on the map: FORM is a screen for tokens, MONKEY_EVENT_LOG_NAME the crossbow trial, requirelist
/// an item exchange. An event without these keys only has offers.
/// </summary>
sealed class LiveEventFile
{
    internal const string Folder = "DataEvents/Live";

    const string DefaultsPath = "DataEvents/eventConfigs";

    static readonly PerRun<LiveEventFile[]> all = new(ReadAll);

    readonly JsonObject keys, defaults;

    LiveEventFile(string name, JsonObject keys, JsonObject defaults) => (Name, this.keys, this.defaults) = (name, keys, defaults);

    /// <summary>All events. Empty if any file is invalid, because the dates of each event depend on those before it.</summary>
    public static IReadOnlyList<LiveEventFile> All => all.Value;

    /// <summary>The events in the calendar, the oldest first.</summary>
    public static IEnumerable<LiveEventFile> CalendarEvents => All.Where(static file => file.Since != null).OrderBy(static file => file.Since);

    public string Name { get; }

    /// <summary>
    /// The calendar can choose the event for runs that start after this day. Earlier runs do not
    /// change. Null for events outside the calendar.
    /// </summary>
    public DateTime? Since =>
        DateTime.TryParseExact($"{keys["SINCE"]}", LiveEvent.DayFormat, CultureInfo.InvariantCulture, DateTimeStyles.None, out var day) ? day : null;

    /// <summary>Whether the event has its own screen, and zombies that wear its equipment and drop its tokens.</summary>
    public bool IsLazy => keys.ContainsKey("FORM");

    public bool HasCrates => IsLazy && (EventForm)GetInt("FORM") == EventForm.FORM1;

    public bool IsTrial => keys.ContainsKey("MONKEY_EVENT_LOG_NAME");

    public bool IsExchange => keys.ContainsKey("requirelist");

    /// <summary>Whether the event opens something on the map. Other events only have offers.</summary>
    public bool HasScreen => IsLazy || IsTrial || IsExchange;

    /// <summary>Duration in days. Each of the trial's games is open for one week longer than the one before it.</summary>
    public int Days => IsTrial ? 28 : 14;

    /// <summary>Number of runs in which the event offers all its prizes.</summary>
    public int RunCount => Math.Max(1, RunKeys.Count);

    JsonArray RunKeys => keys["RUNS"] as JsonArray ?? [];

    int GetInt(string key) => EventDescription.ToInt(keys[key]);

    /// <summary>
    /// Merges the default description, the keys of the event, and those of this run. Later values replace earlier ones.
    /// </summary>
    public JsonObject Describe(int run)
    {
        var description = defaults.DeepClone().AsObject();
        foreach (var (key, value) in RunKeys.Count == 0 ? keys : keys.Concat(RunKeys[run % RunKeys.Count]!.AsObject()))
            description[key] = value?.DeepClone();
        return description;
    }

    /// <summary>
    /// Returns the requirements and rewards of the item exchange; null for none. Events with crates use those of the
    /// exchange event, whose items zombies drop besides the tokens.
    /// </summary>
    public JsonObject? DescribeExchange() =>
        (IsExchange ? this : HasCrates ? All.FirstOrDefault(static file => file.IsExchange) : null)?.keys.DeepClone().AsObject();

    static LiveEventFile[] ReadAll()
    {
        string[] names = [.. Directory.EnumerateFiles(Path.Combine(Resources.Folder, Folder), "*.json")
            .Select(static file => Path.GetFileNameWithoutExtension(file)).Order(StringComparer.Ordinal)];
        var files = names.Select(static name => Read($"{Folder}/{name}")).ToList();
        return Read(DefaultsPath) is { } defaults && !files.Contains(null)
            ? [.. names.Zip(files, (name, keys) => new LiveEventFile(name, keys!, defaults))]
            : [];
    }

    static JsonObject? Read(string path)
    {
        try
        {
            return JsonNode.Parse(Resources.Text(path)!, documentOptions: new() { AllowDuplicateProperties = false })!.AsObject();
        }
        catch (Exception error) when (EventDescription.IsInvalidInput(error))
        {
            Log.Error($"{path} cannot be read: {error.Message}");
            return null;
        }
    }
}
