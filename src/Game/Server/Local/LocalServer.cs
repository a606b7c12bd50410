using Morvane.Engine;

namespace QProject;

/// <summary>The game's own stand-in for its server: it lets a live event run, for players who are far enough.</summary>
public static class LocalServer
{
    /// <summary>What can be asked for in place of an event's name: all in turn, or none.</summary>
    public const string Calendar = "calendar", None = "none";

    /// <summary>A player who has not won this mission when an event begins hears nothing of it.</summary>
    const int FirstMission = 10;

    // The event that the player met last, and whether he was let in.
    const string LastEvent = "lastEvent", IsLetIn = "isLetIntoLastEvent";

    static readonly PerRun<string> wish = new(static () => None);

    /// <summary>Before the first frame.</summary>
    public static void Start(string events)
    {
        if (events is not (Calendar or None))
            _ = LiveEvent.Parse(events);
        wish.Value = events;
    }

    /// <summary>It is known who plays: the event of the day begins. What he reached in the one before is his first.</summary>
    public static void Open()
    {
        if (wish.Value == None)
            return;
        bool isByCalendar = wish.Value == Calendar;
        var today = isByCalendar ? EventCalendar.On(Clock.LocalNow) : LiveEvent.Parse(wish.Value);
        string last = Preferences.GetText(LastEvent), name = today?.ToString() ?? "";
        if (name != last)
        {
            if (Preferences.GetInt(IsLetIn) == 1)
                LiveEvent.Find(last)?.PayUnclaimed();
            Preferences.SetText(LastEvent, name);
            Preferences.SetInt(IsLetIn, today != null && (!isByCalendar || QSystem.instance.userData.curIndexMission >= FirstMission) ? 1 : 0);
        }
        if (Preferences.GetInt(IsLetIn) == 1)
            today?.Begin();
    }
}
