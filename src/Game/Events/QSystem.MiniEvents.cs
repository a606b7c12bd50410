using Morvane.Engine;

namespace QProject;

// Tickets and tokens of the gun-trial event's mini events. The record keeps them in the order of the event's list.
public sealed partial class QSystem
{
    const int CountsKills = 3;

    /// <summary>For how many days the player was away, as the gun trial last reckoned.</summary>
    [Runtime] public double dayToReturnGame;

    public void AddMonkeyEventTicketFromIAP(int value, int eventMinigame) =>
        ForEachMiniEvent(eventMinigame, progress => progress.ticket += value);

    public void AddMonkeyEventTokensFromIAP(int value, int eventMinigame) =>
        ForEachMiniEvent(eventMinigame, progress => progress.token += value);

    public void AddMonkeyEventTokensFromBattle(int value, int eventMinigame)
    {
        ForEachMiniEvent(eventMinigame, progress => progress.token += value);
        isGameResourceChanged = true;
    }

    public void AddMonkeyEventZombieKillFromBattle(int value) =>
        ForEachMiniEvent(CountsKills, progress => progress.token += value);

    void ForEachMiniEvent(int form, Action<MiniEventStoreData> add)
    {
        foreach (var (terms, progress) in EventStatics.miniEventInfos.Zip(userData.crossbowminieventdata))
            if (terms.form == form)
                add(progress);
        Raise(MiniEventsChange);
    }
}
