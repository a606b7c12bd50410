using Morvane.Engine;

namespace QProject;

/// <summary>The game's own stand-in for its server: it lets a live event run, for players who are far enough.</summary>
public static class LocalServer
{
    /// <summary>What can be asked for in place of an event's name: all in turn, or none.</summary>
    public const string Calendar = "calendar", None = "none";

    /// <summary>A player hears of events once he has won so many missions.</summary>
    const int MissionsBefore = 10;

    // The event that the player met last, and whether he was let in.
    const string LastEvent = "lastEvent", IsLetIn = "isLetIntoLastEvent";

    static readonly PerRun<string> wish = new(static () => None);
    static readonly PerRun<LiveEvent?> current = new(static () => null);

    /// <summary>Missions that stand on the map, or wait for a place there, are not won yet.</summary>
    static bool IsFarEnough => Record.curIndexMission - Record.dicMission.Count - Record.listBattleWaitInit.Count >= MissionsBefore;

    /// <summary>The event that this run has, as long as its prizes can be won: one with coins ends with the player's day.</summary>
    public static LiveEvent? Current => current.Value is { } live && (live.File.IsLazy ? live.End : live.Closing) > Clock.LocalNow ? live : null;

    /// <summary>The first event with a prize, from the current one on; null when nobody knows of one.</summary>
    public static LiveEvent? NextWith(SkinRecord prize)
    {
        var now = Clock.LocalNow;
        var coming = wish.Value == Calendar ? EventCalendar.From(now).Where(live => live.FirstDay > now).Take(EventCalendar.Foreseen) : [];
        return (Current is { } live ? coming.Prepend(live) : coming).FirstOrDefault(live => live.Gives(prize));
    }

    /// <summary>Before the first frame.</summary>
    public static void Start(string events)
    {
        if (events is not (Calendar or None))
            _ = LiveEvent.Parse(events);
        wish.Value = events;
    }

    /// <summary>
    /// Begins the event of the day, once it is known who plays. What he reached in the one before is his first.
    /// </summary>
    public static void Open()
    {
        if (wish.Value == None || LiveEventFile.All is [])
            return;
        bool isByCalendar = wish.Value == Calendar;
        var today = isByCalendar ? EventCalendar.On(Clock.LocalNow) : LiveEvent.Parse(wish.Value);
        if (today?.Closing <= Clock.LocalNow)
            today = null;
        string last = Preferences.GetText(LastEvent), name = today?.ToString() ?? "";
        if (name != last)
        {
            if (Preferences.GetInt(IsLetIn) == 1)
                LiveEvent.Find(last)?.PayUnclaimed();
            Preferences.SetText(LastEvent, name);
            Preferences.SetInt(IsLetIn, 0);
        }
        if (today == null || (Preferences.GetInt(IsLetIn) != 1 && isByCalendar && !IsFarEnough))
            return;
        Preferences.SetInt(IsLetIn, 1);
        current.Value = today;
        today.Begin();
    }
}
