namespace QProject;

/// <summary>Which live event runs when: each in its turn, with quiet days after it.</summary>
public static class EventCalendar
{
    public const int QuietDays = 3;

    static readonly DateTime begin = new(2026, 1, 5);

    static int DaysOfRound => LiveEventFile.Turns.Sum(static file => file.Days + QuietDays);

    /// <summary>After so many events each has had all its prizes.</summary>
    public static int Foreseen => LiveEventFile.Turns.Count() * LiveEventFile.Turns.Select(static file => file.Runs).DefaultIfEmpty().Max();

    /// <summary>How often all events have had their turn.</summary>
    public static int RoundOf(DateTime time) => (int)Math.Floor((time - begin).TotalDays / DaysOfRound);

    /// <summary>The event of a moment; none on a quiet day.</summary>
    public static LiveEvent? On(DateTime time) => From(time).FirstOrDefault() is { } next && next.FirstDay <= time ? next : null;

    /// <summary>All that are open after a moment, the next one first. There is no last one.</summary>
    public static IEnumerable<LiveEvent> From(DateTime time)
    {
        LiveEventFile[] turns = [.. LiveEventFile.Turns];
        if (turns.Length == 0)
            yield break;
        var day = begin.AddDays(RoundOf(time) * DaysOfRound);
        for (int turn = 0; ; turn++)
        {
            var next = new LiveEvent(turns[turn % turns.Length], day);
            if (next.Closing > time)
                yield return next;
            day = next.End.AddDays(QuietDays);
        }
    }
}
