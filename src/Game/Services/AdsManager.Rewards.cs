using Morvane.Engine;

namespace QProject;

// Rewards for videos of the ad mediation, by the place where they were offered. The game itself shows the publisher's
// videos, which pay gold.
public sealed partial class AdsManager
{
    const int DefaultFactor = 2;

    /// <summary>Provider of the last video. The mediation does not report it.</summary>
    public const string trackingAdProvider = "UNKNOWN";

    /// <summary>Factor on the reward of a won battle for watching a video.</summary>
    [Runtime] public int adsRewardConefficient = DefaultFactor;

    /// <summary>Called when a video was watched to its end.</summary>
    public void OnVideoFinished(MEDIATION_STATE state)
    {
        Game.adsWatchedCounter++;
        OnVideoFinishedState(state);
        Record.TimeDetectUserViewAds = Server.lServerTime;
        LogSend(state);
        Game.HideGamePausedBox();
        if (state == MEDIATION_STATE.WORLDMAP)
            GuiManager.FindMap()?.FreeCashOpen();
    }

    /// <summary>Pays the reward that was offered.</summary>
    void OnVideoFinishedState(MEDIATION_STATE state)
    {
        if (WatchedVideos is not { } watched || state is MEDIATION_STATE.NONE or MEDIATION_STATE.INTERSTITIAL_WP)
            return;
        watched.viewAdsCount++;
        var result = Screens.uiResultControl.OrNull()?.controlResult.OrNull();
        switch (state)
        {
            case MEDIATION_STATE.SPIN:
                Screens.timingGiftController.OrNull()?.controlTimingGift.OrNull()?.SetVideoSpin();
                watched.adsSpin++;
                timeSpin = 0;
                numOfDelaySpinTime++;
                break;
            case MEDIATION_STATE.RESPAWN:
                Screens.reviveUIController.OrNull()?.reviveUI.OrNull()?.ReSpawn(Server.isReSpawnUsingGrenades, isFree: true);
                watched.adsReSpawn++;
                break;
            case MEDIATION_STATE.WINGAME:
                watched.adsDoubReward++;
                result?.DoubleReward();
                Game.isWatchAdsDoubleReward = true;
                break;
            case MEDIATION_STATE.WORLDMAP:
                watched.adsWorldMap++;
                GuiWatchVideo2.GiveWorldMapFreeGold();
                PlayerActions.FreeGoldEarned(isOfferWall: false);
                break;
            case MEDIATION_STATE.FAILEDBATTLE:
                watched.adsFailedBattle++;
                result?.GiveRewardVideoAdsFailedBattle();
                break;
        }
    }

    static void LogSend(MEDIATION_STATE state)
    {
        double worth = Screens.uiResultControl.OrNull()?.controlResult.OrNull()?.convertRewardToRealMoney ?? 0;
        var tracking = Game.trackingManager.OrNull();
        if (state == MEDIATION_STATE.RESPAWN)
            tracking?.TrackingAds("RewardVideo", "ReSpawn", "Battle", "ReSpawn", realAmount: 1, divValue: 10, trackingAdProvider, forceConvertedValue: -1);
        else if (state is MEDIATION_STATE.WINGAME or MEDIATION_STATE.FAILEDBATTLE)
            tracking?.TrackingAds("RewardVideo", state == MEDIATION_STATE.WINGAME ? "WinGame" : "FailedBattle", "Battle", "DoubleRewards",
                realAmount: 0, divValue: 1, trackingAdProvider, worth);
    }

    /// <summary>
    /// Draws the factor on the reward of a won battle. It is higher for players who
    /// have not watched a video for a long time.
    /// </summary>
    public int GetRewardConefficient()
    {
        if (Record.TimeDetectUserViewAds <= 0)
            Record.TimeDetectUserViewAds = Server.lServerTime;
        long secondsSinceLastVideo = (Server.lServerTime - Record.TimeDetectUserViewAds) / TimeSpan.TicksPerSecond;
        adsRewardConefficient = GetAdsReward_COEFFICIENT(secondsSinceLastVideo, DefaultFactor);
        return adsRewardConefficient;
    }

    /// <summary>Returns the factor of the last server rule that applies.</summary>
    static int GetAdsReward_COEFFICIENT(long time, int defaultV)
    {
        int factor = defaultV;
        foreach (var rule in Server.adsRewardRules)
            if (rule.times.Count > 0 && rule.times[QSystem.random.Next(0, rule.times.Count)] <= time)
                factor = rule.COEFFICIENT;
        return factor;
    }
}
