using Morvane.Engine;

namespace QProject;

/// <summary>Advertising that comes by itself between a battle and the quests. The table allows none.</summary>
public sealed partial class AdsManager
{
    /// <summary>Whoever has lost so many battles in a row is left alone until the next win.</summary>
    const int MostDefeats = 2;

    /// <summary>A battle has ended and the quests have not been opened since; how it ended.</summary>
    [Runtime] public bool isShowInterstitial, isWinBattle;

    /// <summary>The player was still being taught when the run began.</summary>
    [Runtime] public bool isFirstTimeEnjoyGame = true;

    /// <summary>Shown in this run.</summary>
    [Runtime] public int amountOfSession;

    int battleLose;

    /// <summary>Seconds until the next one may come.</summary>
    float intersSessionTime;

    /// <summary>The first time after a battle something may come, unless the player has just asked for a video.</summary>
    public void OnQuestsOpened()
    {
        if (!isShowInterstitial || Game.needIgnoredNextAds)
            return;
        RequestShowStaticInterstitialBannerAds(waitTime: 1);
        isShowInterstitial = false;
    }

    void RequestShowStaticInterstitialBannerAds(float waitTime)
    {
        SetIntersSessionBattle(isWinBattle);
        if (IsAvaiInterstitialAds())
            StartRoutine(TryShowingInterstitialAds(waitTime, "After3Missions"));
    }

    public void SetIntersSessionBattle(bool isWin) => battleLose = isWin ? 0 : battleLose + 1;

    public bool IsAvaiInterstitialAds() =>
        IsFreeUser() && (Record.curLevelBossMission > 1 || !isFirstTimeEnjoyGame)
        && Record.intersAmountOfDay < GetLimitAds(LIMITADS.INTERS_ADS_AMOUNT_PER_DAY)
        && amountOfSession < GetLimitAds(LIMITADS.INTERS_ADS_AMOUNT_PER_SESSION)
        && intersSessionTime == 0 && battleLose < MostDefeats;

    IEnumerator<Wait> TryShowingInterstitialAds(float waitTime, string triggerType)
    {
        yield return Wait.Seconds(waitTime);
        ShowStaticInterstitialAd(triggerType);
    }

    public bool ShowStaticInterstitialAd(string triggerType)
    {
        Game.trackingManager.OrNull()?.LogFBTrackingInterstitialAds(triggerType);
        return Show(MediationStateToTag(MEDIATION_STATE.INTERSTITIAL_WP), MEDIATION_TYPE.INTERSTITIAL);
    }

    /// <summary>Shows advertising between two screens. It counts as shown even when nothing was ready.</summary>
    void ShowInterstitial()
    {
        irsManager.OrNull()?.Show(MEDIATION_TYPE.INTERSTITIAL);
        Record.intersAmountOfDay++;
        amountOfSession++;
        intersSessionTime = GetLimitAds(LIMITADS.INTERS_ADS_TIME_PER_SESSION);
    }
}
