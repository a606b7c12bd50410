using Morvane.Engine;

namespace QProject;

/// <summary>Replaces the game's server. Runs live events for players who have won enough missions.</summary>
public static class LocalServer
{
    /// <summary>Values allowed instead of an event's name: all events in turn, or none.</summary>
    public const string Calendar = "calendar", None = "none";

    /// <summary>Number of missions that a player must have won before live events start.</summary>
    const int MissionsBefore = 10;

    // Keys of the last event, and of whether the player could take part in it.
    const string LastEvent = "lastEvent", IsLetIn = "isLetIntoLastEvent";

    static readonly PerRun<string> wish = new(static () => None);
    static readonly PerRun<LiveEvent?> current = new(static () => null);

    /// <summary>Missions that are on the map, or waiting for a place there, are not won yet.</summary>
    static bool HasEnoughProgress => Record.curIndexMission - Record.dicMission.Count - Record.listBattleWaitInit.Count >= MissionsBefore;

    /// <summary>
    /// The current event, as long as its prizes can be won. An event with tokens ends with
    /// the player's day, not with the server's.
    /// </summary>
    public static LiveEvent? Current => current.Value is { } live && (live.File.IsLazy ? live.End : live.Closing) > Clock.LocalNow ? live : null;

    /// <summary>Returns the first event with a prize, beginning with the current one; null if none is known.</summary>
    public static LiveEvent? NextWith(SkinRecord prize)
    {
        var now = Clock.LocalNow;
        var coming = wish.Value == Calendar ? EventCalendar.From(now).Where(live => live.FirstDay > now).Take(EventCalendar.ForecastCount) : [];
        return (Current is { } live ? coming.Prepend(live) : coming).FirstOrDefault(live => live.Gives(prize));
    }

    /// <summary>Called before the first frame.</summary>
    public static void Start(string events)
    {
        if (events is not (Calendar or None))
            _ = LiveEvent.Parse(events);
        wish.Value = events;
    }

    /// <summary>
    /// Starts the event of the day, once the player's data is loaded. Before that, pays what the
    /// player has not claimed in the previous event.
    /// </summary>
    public static void Open()
    {
        // Green blood is hard to see in front of the green tiles of many places. A real server can still choose it.
        Server.IsAlienBlood = false;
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
        if (today == null || (Preferences.GetInt(IsLetIn) != 1 && isByCalendar && !HasEnoughProgress))
            return;
        Preferences.SetInt(IsLetIn, 1);
        current.Value = today;
        today.Begin();
    }
}
