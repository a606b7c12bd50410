using Morvane.Engine;

namespace QProject;

// Reports that a player has entered the game, or is new.
public sealed partial class TrackingManager
{
    /// <summary>Catches all errors, so that a failed report cannot keep the player out.</summary>
    static void SendSafely(Action report)
    {
        try
        {
            report();
        }
        catch (Exception error)
        {
            Log.Warning($"An entry into the game was not reported: {error.Message}");
        }
    }

    public void EnterGameTrigger() => SendSafely(static () => Send(FBEvent.ENTER_GAME, new()
    {
        "NetworkStatus", "UserID", "UserLevel", "NRUABType", "NRUNewMissionBalanceABType",
        { "WMVideoAdsOfferFromDeltaDNA", Game.GetStatusVideoAdsOfferFromDeltaDNA() },
        "UserVersion", "UserValue", "PaidTimes",
        { "TotalGoldReceived", Game.trk_totalGolds },
        { "TotalCashesReceived", Game.trk_totalCashes },
        { "TotalGrenadesReceived", Game.trk_totalGrenades },
        { "TotalAidKitReceived", Game.trk_totalAidKits },
        { "TotalEndlessPlayedCounter", Game.trk_totalEndlessPlayedCounter },
        { "TotalChallengePlayedCounter", Game.trk_totalChallengePlayedCounter },
        { "TotalMainMissionPlayedCounter", Game.trk_totalMainMissionPlayedCounter },
        { "TotalSessionPerDay", Game.trk_totalSessionPerDay },
        { "TotalGrenadesUsed", Game.trk_totalGrenadesUsed },
        { "TotalAidKitUsed", Game.trk_totalAidKitUsed },
        { "TotalSkipQuest", Game.trk_totalSkipQuest },
        { "TotalCompletedDailyQuest", Game.trk_totalCompletedDailyQuest },
        { "TotalRebornCounter", Game.trk_totalRebornCounter },
        { "TimeFromStart", Clock.Time },
    }));

    public void NewRegisterUser() => SendSafely(static () =>
        Send(FBEvent.REGISTERUSER_STARTSESSION, new() { "NRUABType", "NRUNewMissionBalanceABType", "UserVersion" }));
}
