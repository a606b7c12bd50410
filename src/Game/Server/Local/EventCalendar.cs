using Morvane.Engine;

namespace QProject;

/// <summary>
/// The schedule of live events. The next one is always the event that has not run for the longest time, so a new event
/// comes next. Quiet days follow each event.
/// </summary>
public static class EventCalendar
{
    public const int QuietDays = 3;

    /// <summary>All events from the very first one to the last one requested. Each depends on those before it.</summary>
    static readonly PerRun<List<LiveEvent>> generatedEvents = new(static () => []);

    /// <summary>Number of events after which each has offered all its prizes.</summary>
    public static int ForecastCount =>
        LiveEventFile.CalendarEvents.Count() * LiveEventFile.CalendarEvents.Select(static file => file.RunCount).DefaultIfEmpty().Max();

    /// <summary>Returns the event at a time; null on a quiet day.</summary>
    public static LiveEvent? GetEvent(DateTime time) => From(time).FirstOrDefault() is { } next && next.FirstDay <= time ? next : null;

    /// <summary>Returns all events that end after a time, the next one first. The sequence is infinite.</summary>
    public static IEnumerable<LiveEvent> From(DateTime time) => All().SkipWhile(liveEvent => liveEvent.ClosingTime <= time);

    /// <summary>Returns how often an event has run before a day.</summary>
    internal static int CountRunsBefore(LiveEventFile file, DateTime day) =>
        All().TakeWhile(liveEvent => liveEvent.FirstDay < day).Count(liveEvent => liveEvent.File == file);

    static IEnumerable<LiveEvent> All()
    {
        var events = generatedEvents.Value;
        for (int index = 0; index < events.Count || AddNext(events); index++)
            yield return events[index];
    }

    /// <summary>Returns false if there are no events.</summary>
    static bool AddNext(List<LiveEvent> events)
    {
        LiveEventFile[] files = [.. LiveEventFile.CalendarEvents];
        if (files.Length == 0)
            return false;
        var day = events is [.., var last] ? last.End.AddDays(QuietDays) : files[0].Since!.Value.AddDays(1);
        events.Add(new LiveEvent(files.Where(file => file.Since < day).MinBy(file => events.FindLastIndex(liveEvent => liveEvent.File == file))!, day));
        return true;
    }
}
