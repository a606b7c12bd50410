using Morvane.Engine;

namespace QProject;

// Interstitials: ads that open by themselves between a battle and the quests. The limits in the table allow none.
public sealed partial class AdsManager
{
    /// <summary>After this number of consecutive defeats, no ad is shown until the next win.</summary>
    const int MaxDefeats = 2;

    /// <summary>Whether a battle has ended since the quests were last opened, and whether it was won.</summary>
    [Runtime] public bool isShowInterstitial, isWinBattle;

    /// <summary>Whether the player was still in the tutorial when the run started.</summary>
    [Runtime] public bool isFirstTimeEnjoyGame = true;

    /// <summary>Number of ads shown in this run.</summary>
    [Runtime] public int amountOfSession;

    /// <summary>Number of consecutive defeats.</summary>
    int battleLose;

    /// <summary>Seconds until the next ad may be shown.</summary>
    float intersSessionTime;

    /// <summary>
    /// Called when the quests open. After a battle an ad may be shown, unless the player has just requested a video.
    /// </summary>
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
        && intersSessionTime == 0 && battleLose < MaxDefeats;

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

    /// <summary>Shows an interstitial. It counts as shown even if none was ready.</summary>
    void ShowInterstitial()
    {
        irsManager.OrNull()?.Show(MEDIATION_TYPE.INTERSTITIAL);
        Record.intersAmountOfDay++;
        amountOfSession++;
        intersSessionTime = GetLimitAds(LIMITADS.INTERS_ADS_TIME_PER_SESSION);
    }
}
