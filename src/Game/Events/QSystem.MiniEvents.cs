using Morvane.Engine;

namespace QProject;

// Tickets and tokens of the crossbow trial's mini games. The record keeps them in the order of the weeks.
public sealed partial class QSystem
{
    const int CountsKills = 3;

    /// <summary>The battle drawn in each of the games.</summary>
    public int curBattleCrossbowTrial1, curBattleCrossbowTrial2, curBattleCrossbowTrial4;

    /// <summary>For how many days the player was away, as the crossbow trial last reckoned.</summary>
    [Runtime] public double dayToReturnGame;

    public void AddMonkeyEventTicketFromIAP(int value, int eventMinigame) =>
        ForEachMiniEvent(eventMinigame, progress => progress.ticket += value);

    public void AddMonkeyEventTokensFromBattle(int value, int eventMinigame)
    {
        ForEachMiniEvent(eventMinigame, progress => progress.token += value);
        isGameResourceChanged = true;
    }

    /// <summary>Kills open crates, as long as there are any.</summary>
    public void AddMonkeyEventZombieKillFromBattle(int value) =>
        ForEachMiniEvent(CountsKills, progress => progress.token += value, static terms => Server.MiniGameOf((MiniEventWeek)terms.week).isVisible);

    /// <summary>The player's progress in the mini game of a week. One that was never seen begins with the tickets of a day.</summary>
    internal MiniEventStoreData ProgressIn(int week)
    {
        var progress = userData.crossbowminieventdata;
        while (progress.Count < week)
            progress.Add(new MiniEventStoreData { ticket = EventStatics.miniEventInfos.Find(terms => terms.week == progress.Count + 1)?.ticketperday ?? 0 });
        return progress[week - 1];
    }

    /// <summary>The mini events that the player has been to, with his progress.</summary>
    internal IEnumerable<(MiniEventInfo Terms, MiniEventStoreData Progress)> GetSeenMiniEvents() => EventStatics.miniEventInfos
        .Where(terms => terms.week > 0 && terms.week <= userData.crossbowminieventdata.Count)
        .Select(terms => (terms, userData.crossbowminieventdata[terms.week - 1]));

    void ForEachMiniEvent(int form, Action<MiniEventStoreData> add, Func<MiniEventInfo, bool>? isMeant = null)
    {
        foreach (var terms in EventStatics.miniEventInfos)
            if (terms.form == form && terms.week > 0 && isMeant?.Invoke(terms) != false)
                add(ProgressIn(terms.week));
        Raise(MiniEventsChange);
    }
}
