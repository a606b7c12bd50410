using System.Globalization;
using System.Text.Json.Nodes;
using Morvane.Engine;

namespace QProject;

/// <summary>
/// A live event, which is its file in content/DataEvents/Live: all in which it differs from the description that came with the game. What the
/// file names says what opens on the map: FORM a screen for tokens, MONKEY_EVENT_LOG_NAME the crossbow trial, requirelist an exchange. With none
/// of them only offers come.
/// </summary>
sealed class LiveEventFile
{
    internal const string Folder = "DataEvents/Live";

    const string Common = "DataEvents/eventConfigs";

    static readonly PerRun<LiveEventFile[]> all = new(ReadAll);

    readonly JsonObject keys, common;

    LiveEventFile(string name, JsonObject keys, JsonObject common) => (Name, this.keys, this.common) = (name, keys, common);

    /// <summary>None when one cannot be read: the dates of each follow from those before it.</summary>
    public static IReadOnlyList<LiveEventFile> All => all.Value;

    /// <summary>Those of the calendar, the oldest first.</summary>
    public static IEnumerable<LiveEventFile> Turns => All.Where(static file => file.Since != null).OrderBy(static file => file.Since);

    public string Name { get; }

    /// <summary>It may come by the calendar when the next event after this day begins. What has begun stays as it was.</summary>
    public DateTime? Since => DateTime.TryParseExact($"{keys["SINCE"]}", LiveEvent.DayForm, CultureInfo.InvariantCulture, DateTimeStyles.None, out var day) ? day : null;

    /// <summary>It dresses zombies, which drop its tokens, and has a screen of its own; other events stand beside those.</summary>
    public bool IsLazy => keys.ContainsKey("FORM");

    public bool HasCrates => IsLazy && (EventForm)Int("FORM") == EventForm.FORM1;

    public bool IsTrial => keys.ContainsKey("MONKEY_EVENT_LOG_NAME");

    public bool IsExchange => keys.ContainsKey("requirelist");

    /// <summary>It opens something on the map. Others bring offers.</summary>
    public bool HasScreen => IsLazy || IsTrial || IsExchange;

    /// <summary>Each game of the trial is open for a week longer than the one before it.</summary>
    public int Days => IsTrial ? 28 : 14;

    /// <summary>After so many of its runs it has had all its prizes.</summary>
    public int Runs => Math.Max(1, RunKeys.Count);

    JsonArray RunKeys => keys["RUNS"] as JsonArray ?? [];

    int Int(string key) => EventDescription.IntOf(keys[key]);

    /// <summary>What came with the game, then what is the event's own, then what only this run of it has.</summary>
    public JsonObject Describe(int run)
    {
        var description = common.DeepClone().AsObject();
        foreach (var (key, value) in RunKeys.Count == 0 ? keys : keys.Concat(RunKeys[run % RunKeys.Count]!.AsObject()))
            description[key] = value?.DeepClone();
        return description;
    }

    /// <summary>What its exchange asks for and gives. Where an event has crates, these are things that the dead drop beside its tokens.</summary>
    public JsonObject? DescribeExchange() => (IsExchange ? this : HasCrates ? All.FirstOrDefault(static file => file.IsExchange) : null)?.keys.DeepClone().AsObject();

    static LiveEventFile[] ReadAll()
    {
        string[] names = [.. Directory.EnumerateFiles(Path.Combine(Resources.Folder, Folder), "*.json")
            .Select(static file => Path.GetFileNameWithoutExtension(file)).Order(StringComparer.Ordinal)];
        var files = names.Select(static name => Read($"{Folder}/{name}")).ToList();
        return Read(Common) is { } common && !files.Contains(null) ? [.. names.Zip(files, (name, keys) => new LiveEventFile(name, keys!, common))] : [];
    }

    static JsonObject? Read(string path)
    {
        try
        {
            return JsonNode.Parse(Resources.Text(path)!, documentOptions: new() { AllowDuplicateProperties = false })!.AsObject();
        }
        catch (Exception error) when (EventDescription.IsFault(error))
        {
            Log.Error($"{path} cannot be read: {error.Message}");
            return null;
        }
    }
}
