using Morvane.Engine;

namespace QProject;

/// <summary>Which live event runs when: always the one that has not come for the longest time, with quiet days after it. So a new one is the next.</summary>
public static class EventCalendar
{
    public const int QuietDays = 3;

    /// <summary>From the very first one on, as many as somebody has asked for: what came before decides what comes next.</summary>
    static readonly PerRun<List<LiveEvent>> known = new(static () => []);

    /// <summary>After so many events each has had all its prizes.</summary>
    public static int Foreseen => LiveEventFile.Turns.Count() * LiveEventFile.Turns.Select(static file => file.Runs).DefaultIfEmpty().Max();

    /// <summary>The event of a moment; none on a quiet day.</summary>
    public static LiveEvent? On(DateTime time) => From(time).FirstOrDefault() is { } next && next.FirstDay <= time ? next : null;

    /// <summary>All that are open after a moment, the next one first. There is no last one.</summary>
    public static IEnumerable<LiveEvent> From(DateTime time) => All().SkipWhile(live => live.Closing <= time);

    /// <summary>How often an event has come before a day.</summary>
    internal static int RunsBefore(LiveEventFile file, DateTime day) => All().TakeWhile(live => live.FirstDay < day).Count(live => live.File == file);

    static IEnumerable<LiveEvent> All()
    {
        var events = known.Value;
        for (int place = 0; place < events.Count || AddNext(events); place++)
            yield return events[place];
    }

    /// <summary>False when there are no events.</summary>
    static bool AddNext(List<LiveEvent> events)
    {
        LiveEventFile[] turns = [.. LiveEventFile.Turns];
        if (turns.Length == 0)
            return false;
        var day = events is [.., var last] ? last.End.AddDays(QuietDays) : turns[0].Since!.Value.AddDays(1);
        events.Add(new LiveEvent(turns.Where(file => file.Since < day).MinBy(file => events.FindLastIndex(live => live.File == file))!, day));
        return true;
    }
}
