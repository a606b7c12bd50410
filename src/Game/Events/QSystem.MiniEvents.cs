using Morvane.Engine;

namespace QProject;

// Tickets and tokens of the crossbow trial's mini games. The record keeps them in the order of the weeks.
public sealed partial class QSystem
{
    const int CratesForm = 3;

    /// <summary>The battles that were drawn for the mini games.</summary>
    public int curBattleCrossbowTrial1, curBattleCrossbowTrial2, curBattleCrossbowTrial4;

    /// <summary>Days since the player's last visit, as last calculated for the crossbow trial.</summary>
    [Runtime] public double dayToReturnGame;

    public void AddMonkeyEventTicketFromIAP(int value, int eventMinigame) =>
        ForEachMiniEvent(eventMinigame, progress => progress.ticket += value);

    public void AddMonkeyEventTokensFromBattle(int value, int eventMinigame)
    {
        ForEachMiniEvent(eventMinigame, progress => progress.token += value);
        isGameResourceChanged = true;
    }

    /// <summary>Adds kills to the mini game in which they open crates, if it is active.</summary>
    public void AddMonkeyEventZombieKillFromBattle(int value) =>
        ForEachMiniEvent(CratesForm, progress => progress.token += value, static settings => Server.GetMiniGame((MiniEventWeek)settings.week).isVisible);

    /// <summary>Returns the player's progress in the mini game of a week. A new one starts with a day's tickets.</summary>
    internal MiniEventStoreData GetMiniEventProgress(int week)
    {
        var progress = userData.crossbowminieventdata;
        while (progress.Count < week)
        {
            var settings = EventStatics.miniEventInfos.Find(info => info.week == progress.Count + 1);
            progress.Add(new MiniEventStoreData { ticket = settings?.ticketperday ?? 0 });
        }
        return progress[week - 1];
    }

    /// <summary>Returns the mini games that the player has opened, with the progress in each.</summary>
    internal IEnumerable<(MiniEventInfo Settings, MiniEventStoreData Progress)> GetSeenMiniEvents() => EventStatics.miniEventInfos
        .Where(settings => settings.week > 0 && settings.week <= userData.crossbowminieventdata.Count)
        .Select(settings => (settings, userData.crossbowminieventdata[settings.week - 1]));

    void ForEachMiniEvent(int form, Action<MiniEventStoreData> add, Func<MiniEventInfo, bool>? filter = null)
    {
        foreach (var settings in EventStatics.miniEventInfos)
            if (settings.form == form && settings.week > 0 && filter?.Invoke(settings) != false)
                add(GetMiniEventProgress(settings.week));
        Raise(MiniEventsChange);
    }
}
