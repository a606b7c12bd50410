namespace QProject;

/// <summary>Which live event runs when: always the one that has not come for the longest time, with quiet days after it. So a new one is the next.</summary>
public static class EventCalendar
{
    public const int QuietDays = 3;

    /// <summary>After so many events each has had all its prizes.</summary>
    public static int Foreseen => LiveEventFile.Turns.Count() * LiveEventFile.Turns.Select(static file => file.Runs).DefaultIfEmpty().Max();

    /// <summary>The event of a moment; none on a quiet day.</summary>
    public static LiveEvent? On(DateTime time) => From(time).FirstOrDefault() is { } next && next.FirstDay <= time ? next : null;

    /// <summary>All that are open after a moment, the next one first. There is no last one.</summary>
    public static IEnumerable<LiveEvent> From(DateTime time) => All().SkipWhile(live => live.Closing <= time);

    /// <summary>How often an event has come before a day.</summary>
    internal static int RunsBefore(LiveEventFile file, DateTime day) => All().TakeWhile(live => live.FirstDay < day).Count(live => live.File == file);

    /// <summary>From the very first one on: what came before decides what comes next.</summary>
    static IEnumerable<LiveEvent> All()
    {
        LiveEventFile[] turns = [.. LiveEventFile.Turns];
        if (turns.Length == 0)
            yield break;
        var last = new Dictionary<LiveEventFile, DateTime>();
        for (var day = turns[0].Since!.Value.AddDays(1); ;)
        {
            var next = new LiveEvent(turns.Where(file => file.Since < day).MinBy(file => last.GetValueOrDefault(file))!, day);
            yield return next;
            last[next.File] = day;
            day = next.End.AddDays(QuietDays);
        }
    }
}
