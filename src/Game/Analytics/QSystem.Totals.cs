using Morvane.Engine;

namespace QProject;

// Totals of what the player has received and done since the first day. They are
// reported each time the player enters the game.
public sealed partial class QSystem
{
    static void Add(ref int total, int amount) => total += Math.Max(0, amount);

    public void IncreaseTrackingTotalGoldsReceive(int amout) => Add(ref trk_totalGolds, amout);

    public void IncreaseTrackingTotalCashesReceive(int amout) => Add(ref trk_totalCashes, amout);

    public void IncreaseTrackingTotalGrenadesReceive(int amout) => Add(ref trk_totalGrenades, amout);

    public void IncreaseTrackingTotalAidKitReceive(int amount) => Add(ref trk_totalAidKits, amount);

    public void IncreaseTrackingTotalEndlessPlayedCounter(int amount) => Add(ref trk_totalEndlessPlayedCounter, amount);

    public void IncreaseTrackingTotalChallengePlayedCounter(int amount) => Add(ref trk_totalChallengePlayedCounter, amount);

    public void IncreaseTrackingTotalMainMissionPlayedCounter(int amount) => Add(ref trk_totalMainMissionPlayedCounter, amount);

    public void IncreaseTrackingTotalGrenadesUsed(int amount) => Add(ref trk_totalGrenadesUsed, amount);

    public void IncreaseTrackingTotalAidKitUsed(int amount) => Add(ref trk_totalAidKitUsed, amount);

    public void IncreaseTrackingTotalSkipQuest(int amount) => Add(ref trk_totalSkipQuest, amount);

    public void IncreaseTrackingTotalCompletedDailyQuest(int amount) => Add(ref trk_totalCompletedDailyQuest, amount);

    public void IncreaseTrackingTotalReviveCounter(int amount) => Add(ref trk_totalRebornCounter, amount);

    /// <summary>Counts entries into the game. From one day after the very first entry, the count restarts each time.</summary>
    public void IncreaseTrackingSessionPerDay(int amount)
    {
        if (amount < 1)
            return;
        if (trk_timeSpanToEnterGame <= 0)
            trk_timeSpanToEnterGame = Clock.LocalNow.Ticks;
        else if (Clock.LocalNow.Ticks - trk_timeSpanToEnterGame >= TimeSpan.TicksPerDay)
            trk_totalSessionPerDay = 0;
        trk_totalSessionPerDay += amount;
    }
}
