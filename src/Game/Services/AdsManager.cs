using Morvane.Engine;

namespace QProject;

/// <summary>
/// Manages the ads: whether a video can be offered, and what it pays. No video starts by itself. The other files of this
/// class contain the videos, their rewards, and the interstitials.
/// </summary>
public sealed partial class AdsManager : SingletonMono<AdsManager>
{
    public enum MEDIATION_TYPE { NONE = 0, INTERSTITIAL = 1, VIDEO = 2, REWARDED_VIDEO = 3 }

    /// <summary>The place where a video was offered. It determines the reward.</summary>
    public enum MEDIATION_STATE { NONE = 0, SPIN = 1, RESPAWN = 2, WINGAME = 3, WORLDMAP = 4, INTERSTITIAL_WP = 5, FAILEDBATTLE = 6 }

    /// <summary>Numbers of the limits that the game uses. The table contains others too.</summary>
    public enum LIMITADS
    {
        INTERS_ADS_TIME_PER_SESSION = 1,
        INTERS_ADS_AMOUNT_PER_DAY = 2,
        INTERS_ADS_AMOUNT_PER_SESSION = 3,
        REWARD_ADS_FREE_SPIN = 8,
        REWARD_ADS_PAY_SPIN = 9,
        REWARD_ADS_SESSION_SPIN = 10,
        REWARD_ADS_FREE_WORLDMAP = 11,
        REWARD_ADS_PAY_WORLDMAP = 12,
        REWARD_ADS_SESSION_WORLDMAP = 13,
        REWARD_ADS_FREE_DOUBLE = 14,
        REWARD_ADS_PAY_DOUBLE = 15,
        REWARD_ADS_SESSION_DOUBLE = 16,
        REWARD_ADS_FREE_RESPAWN = 17,
        REWARD_ADS_PAY_RESPAWN = 18,
        REWARD_ADS_SESSION_RESPAWN = 19,
        REWARD_ADS_FREE_FAILED_BATTLE = 20,
        REWARD_ADS_PAY_FAILED_BATTLE = 21,
        REWARD_ADS_SESSION_FAILED_BATTLE = 22,
    }

    /// <summary>Reports which ads are ready, and shows interstitials.</summary>
    public IronSourceManager? irsManager;

    MEDIATION_STATE mediationState;
    bool isInit;

    static VideoAdsInfo? WatchedVideos => Record.dicVideoAdsInfo;

    /// <summary>Whether the player has never paid. Players who have paid get other limits and no interstitials.</summary>
    public static bool IsFreeUser() => Record is { purchasedmoney: <= 0, userType: 0 } && Game.purchasedCount < 1;

    /// <summary>Returns 0 for a limit that is not in the table.</summary>
    public static int GetLimitAds(LIMITADS limitAdsID) => Tables.configLimitAds.GetLimitAdsByID((int)limitAdsID);

    /// <summary>Runs once, when the player first opens the map.</summary>
    public void Init()
    {
        if (isInit)
            return;
        isInit = true;
        irsManager.OrNull()?.Init();
        Record.dicVideoAdsInfo ??= new VideoAdsInfo();
        isFirstTimeEnjoyGame = Record.tutorialStep < Tables.configTutorial.GetEndTuto();
        timefromlastlosebattle = Clock.RealTime;
        ResetTimeOfBannerAdsInterstitial();
        ResetSession();
    }

    protected override void OnFrame()
    {
        intersSessionTime = Math.Max(0, intersSessionTime - Clock.Delta);
        timeSpin += Clock.Delta;
    }

    /// <summary>Sets whether ads may be personalised. The mediation reads it when the map first opens in a run.</summary>
    public void SetGDPRConsent(bool given)
    {
        if (irsManager != null)
            irsManager.isUserConsent = given;
        Trace.Event("consent", $"given={given}");
    }

    /// <summary>Unloads the limits, so that they are loaded again at the next access.</summary>
    public static void ResetConfigData() => Tables.configLimitAds = null;

    /// <summary>Resets the counters that are limited per day. Videos for revives are limited per run.</summary>
    public static void ReSetNewDay()
    {
        Record.intersAmountOfDay = 0;
        if (WatchedVideos is not { } watched)
            return;
        watched.adsWorldMap = watched.adsSpin = watched.adsDoubReward = watched.adsFailedBattle = 0;
        watched.viewAdsWorldMapCount = 0;
    }

    /// <summary>Resets the counters that are limited per run instead of per day.</summary>
    static void ResetSession()
    {
        if (WatchedVideos is not { } watched)
            return;
        Reset(LIMITADS.REWARD_ADS_SESSION_WORLDMAP, ref watched.adsWorldMap);
        Reset(LIMITADS.REWARD_ADS_SESSION_SPIN, ref watched.adsSpin);
        Reset(LIMITADS.REWARD_ADS_SESSION_DOUBLE, ref watched.adsDoubReward);
        Reset(LIMITADS.REWARD_ADS_SESSION_RESPAWN, ref watched.adsReSpawn);
        Reset(LIMITADS.REWARD_ADS_SESSION_FAILED_BATTLE, ref watched.adsFailedBattle);

        static void Reset(LIMITADS flag, ref int counter)
        {
            if (GetLimitAds(flag) > 0)
                counter = 0;
        }
    }

    public void SetState(MEDIATION_STATE state) => mediationState = state;

    public MEDIATION_STATE GetState() => mediationState;

    /// <summary>Returns the name that ad networks use for the place where a video is offered.</summary>
    public static string MediationStateToTag(MEDIATION_STATE state)
    {
        string tag = state switch
        {
            MEDIATION_STATE.SPIN => "POST-SPIN",
            MEDIATION_STATE.RESPAWN => "POST-RESPAWN",
            MEDIATION_STATE.WINGAME => "POST-VICTORY",
            MEDIATION_STATE.WORLDMAP => "POST-WORLDMAP",
            MEDIATION_STATE.INTERSTITIAL_WP => "POST-INTERSTITIAL-WORLDMAP",
            MEDIATION_STATE.FAILEDBATTLE => "POST-FAILED_BATTLE",
            _ => "",
        };
        return tag == "" ? "" : tag + (IsFreeUser() ? "-FREE-USER" : "-PAY-USER");
    }
}
