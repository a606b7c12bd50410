using Morvane.Engine;

namespace QProject;

/// <summary>Replaces the game's server. Runs live events for players who have won enough missions.</summary>
public static class LocalServer
{
    /// <summary>Values allowed instead of an event's name: all events in turn, or none.</summary>
    public const string Calendar = "calendar", None = "none";

    /// <summary>Number of missions that a player must have won before live events start.</summary>
    const int MinMissionsWon = 10;

    // Keys of the last event, and of whether the player could take part in it.
    const string LastEventKey = "lastEvent", IsAdmittedKey = "isLetIntoLastEvent";

    static readonly PerRun<string> requestedEvents = new(static () => None);
    static readonly PerRun<LiveEvent?> current = new(static () => null);

    /// <summary>Missions that are on the map, or waiting for a place there, are not won yet.</summary>
    static bool HasEnoughProgress => Record.curIndexMission - Record.dicMission.Count - Record.listBattleWaitInit.Count >= MinMissionsWon;

    /// <summary>
    /// The current event, as long as its prizes can be won. An event with tokens ends with
    /// the player's day, not with the server's.
    /// </summary>
    public static LiveEvent? Current =>
        current.Value is { } liveEvent && (liveEvent.File.IsLazy ? liveEvent.End : liveEvent.ClosingTime) > Clock.LocalNow ? liveEvent : null;

    /// <summary>Returns the first event with a prize, beginning with the current one; null if none is known.</summary>
    public static LiveEvent? FindNextWith(SkinRecord prize)
    {
        var now = Clock.LocalNow;
        var upcoming = requestedEvents.Value == Calendar
            ? EventCalendar.From(now).Where(liveEvent => liveEvent.FirstDay > now).Take(EventCalendar.ForecastCount)
            : [];
        return (Current is { } liveEvent ? upcoming.Prepend(liveEvent) : upcoming).FirstOrDefault(liveEvent => liveEvent.HasPrize(prize));
    }

    /// <summary>Called before the first frame.</summary>
    public static void Start(string events)
    {
        if (events is not (Calendar or None))
            _ = LiveEvent.Parse(events);
        requestedEvents.Value = events;
    }

    /// <summary>
    /// Starts the event of the day, once the player's data is loaded. Before that, pays what the
    /// player has not claimed in the previous event.
    /// </summary>
    public static void Open()
    {
        // Green blood is hard to see in front of the green tiles of many places. A real server can still choose it.
        Server.IsAlienBlood = false;
        if (requestedEvents.Value == None || LiveEventFile.All is [])
            return;
        bool isByCalendar = requestedEvents.Value == Calendar;
        var today = isByCalendar ? EventCalendar.GetEvent(Clock.LocalNow) : LiveEvent.Parse(requestedEvents.Value);
        if (today?.ClosingTime <= Clock.LocalNow)
            today = null;
        string lastName = Preferences.GetText(LastEventKey), name = today?.ToString() ?? "";
        if (name != lastName)
        {
            if (Preferences.GetInt(IsAdmittedKey) == 1)
                LiveEvent.Find(lastName)?.PayUnclaimed();
            Preferences.SetText(LastEventKey, name);
            Preferences.SetInt(IsAdmittedKey, 0);
        }
        if (today == null || (Preferences.GetInt(IsAdmittedKey) != 1 && isByCalendar && !HasEnoughProgress))
            return;
        Preferences.SetInt(IsAdmittedKey, 1);
        current.Value = today;
        today.Begin();
    }
}
