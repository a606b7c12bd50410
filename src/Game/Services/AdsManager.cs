using Morvane.Engine;

namespace QProject;

/// <summary>
/// What the game has to do with advertising: whether a video can be offered, and what one pays. No video ever starts by itself. The
/// other files hold the videos, their rewards, and what would come by itself between two screens.
/// </summary>
public sealed partial class AdsManager : SingletonMono<AdsManager>
{
    public enum MEDIATION_TYPE { NONE = 0, INTERSTITIAL = 1, VIDEO = 2, REWARDED_VIDEO = 3 }

    /// <summary>What the next finished video pays for.</summary>
    public enum MEDIATION_STATE { NONE = 0, SPIN = 1, RESPAWN = 2, WINGAME = 3, WORLDMAP = 4, INTERSTITIAL_WP = 5, FAILEDBATTLE = 6 }

    /// <summary>The numbers of the limits that the game asks for; the table has all of them.</summary>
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

    /// <summary>Says what is ready, and shows what comes by itself.</summary>
    public IronSourceManager? irsManager;

    MEDIATION_STATE mediationState;
    bool isInit;

    static VideoAdsInfo? Watched => Record.dicVideoAdsInfo;

    /// <summary>Has never paid. Players who have get other limits, and nothing that comes by itself.</summary>
    public static bool IsFreeUser() => Record is { purchasedmoney: <= 0, userType: 0 } && Game.purchasedCount < 1;

    /// <summary>0 for a limit that is not in the table.</summary>
    public static int GetLimitAds(LIMITADS limitAdsID) => Tables.configLimitAds.GetLimitAdsByID((int)limitAdsID);

    /// <summary>Once a run, when the player comes to the map.</summary>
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

    /// <summary>What the player allows advertising to know. It counts from the next start of the game on.</summary>
    public void SetGDPRConsent(bool given)
    {
        if (irsManager != null)
            irsManager.isUserConsent = given;
        Trace.Event("consent", $"given={given}");
    }

    /// <summary>The limits are read anew when they are next asked for.</summary>
    public static void ResetConfigData() => Tables.configLimitAds = null;

    /// <summary>Each day begins with all its videos.</summary>
    public static void ReSetNewDay()
    {
        Record.intersAmountOfDay = 0;
        if (Watched is not { } watched)
            return;
        watched.adsWorldMap = watched.adsSpin = watched.adsDoubReward = watched.adsFailedBattle = 0;
        watched.viewAdsWorldMapCount = 0;
    }

    /// <summary>Some limits hold for a run in place of a day.</summary>
    static void ResetSession()
    {
        if (Watched is not { } watched)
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

    /// <summary>What networks call the place where a video is offered.</summary>
    public static string MediationStateToTag(MEDIATION_STATE state)
    {
        string place = state switch
        {
            MEDIATION_STATE.SPIN => "POST-SPIN",
            MEDIATION_STATE.RESPAWN => "POST-RESPAWN",
            MEDIATION_STATE.WINGAME => "POST-VICTORY",
            MEDIATION_STATE.WORLDMAP => "POST-WORLDMAP",
            MEDIATION_STATE.INTERSTITIAL_WP => "POST-INTERSTITIAL-WORLDMAP",
            MEDIATION_STATE.FAILEDBATTLE => "POST-FAILED_BATTLE",
            _ => "",
        };
        return place == "" ? "" : place + (IsFreeUser() ? "-FREE-USER" : "-PAY-USER");
    }
}
