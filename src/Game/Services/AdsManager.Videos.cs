using LAdModule;
using Morvane.Engine;

namespace QProject;

// Rewarded videos: where one can be offered, and what happens when the player accepts.
public sealed partial class AdsManager
{
    /// <summary>Gold per video, wherever it was offered. Only the gift machine gives something else.</summary>
    public const int GoldPerVideo = 100;

    /// <summary>The publisher's number for all places that offer gold.</summary>
    internal const int Position = -1;

    const int FirstMission = 3, MinuteSeconds = 60;

    /// <summary>Seconds since the last video that paid for a spin.</summary>
    [Runtime] public float timeSpin;

    /// <summary>Number of videos that paid for a spin in this run.</summary>
    [Runtime] public int numOfDelaySpinTime;

    /// <summary>Number of normal battles lost since a video was last offered after a defeat.</summary>
    [Runtime] public int timeoflosebattle;

    /// <summary>Time at which a video was last offered after a defeat.</summary>
    [Runtime] public float timefromlastlosebattle;

    /// <summary>Whether the first missions are over, in which no videos are offered.</summary>
    public static bool IsPassMission() => Record.curIndexMission >= FirstMission;

    /// <summary>
    /// Whether an ad of this type is ready. Players who have paid for a game without ads get the
    /// gold without a video, but only after a cooldown.
    /// </summary>
    public bool IsMediationAvaiable(MEDIATION_TYPE type) => type == MEDIATION_TYPE.REWARDED_VIDEO && MyTools.HasRemovedAds
        ? MyTools.GoldCooldownMilliseconds == 0
        : irsManager != null && irsManager.IsAdsAvailable(type);

    /// <summary>Whether an ad is ready, and the limits allow another one in this place.</summary>
    public bool IsVideoAdsAvailable(MEDIATION_TYPE type, MEDIATION_STATE state) => IsPassMission() && IsLimitAds(state) && IsMediationAvaiable(type)
        && AdHelper.GetPlaysLeftToday(state == MEDIATION_STATE.SPIN ? ControlTimingGift.VideoPlacement : Position) != 0;

    /// <summary>Like <see cref="IsVideoAdsAvailable"/>, but false until the player has opened the map.</summary>
    public bool IsAdsAvailable(MEDIATION_TYPE type, MEDIATION_STATE state) => isInit && IsVideoAdsAvailable(type, state);

    /// <summary>Whether the player may watch another video in this place.</summary>
    public bool IsLimitAds(MEDIATION_STATE state) => WatchedVideos is { } watched && state switch
    {
        MEDIATION_STATE.SPIN => watched.adsSpin < GetLimit(LIMITADS.REWARD_ADS_FREE_SPIN) && timeSpin >= GetTimeDelaySpin(numOfDelaySpinTime),
        MEDIATION_STATE.RESPAWN => Server.IsShowReviveVideoAds && watched.adsReSpawn < GetLimit(LIMITADS.REWARD_ADS_FREE_RESPAWN),
        MEDIATION_STATE.WINGAME => watched.adsDoubReward < GetLimit(LIMITADS.REWARD_ADS_FREE_DOUBLE),
        MEDIATION_STATE.WORLDMAP => watched.adsWorldMap < GetLimit(LIMITADS.REWARD_ADS_FREE_WORLDMAP),
        MEDIATION_STATE.FAILEDBATTLE => watched.adsFailedBattle < GetLimit(LIMITADS.REWARD_ADS_FREE_FAILED_BATTLE),
        _ => false,
    };

    /// <summary>In the enum, the limit of players who have paid follows that of the others.</summary>
    static int GetLimit(LIMITADS freeUserLimit) => GetLimitAds(IsFreeUser() ? freeUserLimit : freeUserLimit + 1);

    /// <summary>Seconds between two spins for videos. They increase with the number of these spins in a run.</summary>
    public static int GetTimeDelaySpin(int spinCount) => Server.adsCasinoRules is { Length: > 0 } delays ? delays[Math.Min(spinCount, delays.Length - 1)] : 0;

    /// <summary>Preloads an ad that may be shown later.</summary>
    public void Fetch(MEDIATION_TYPE type, MEDIATION_STATE state)
    {
        if (isInit && QSystem.HasInternetStatus())
            irsManager.OrNull()?.Fetch(type);
    }

    /// <summary>Shows a video, or a message if there is no network.</summary>
    public void RequestVideo(MEDIATION_STATE state)
    {
        if (QSystem.HasInternetStatus() && Game.isNetworkAvailable)
            Show(MediationStateToTag(state), MEDIATION_TYPE.REWARDED_VIDEO);
        else
            QMessageBox.instance.ShowNotice(QUtil.GetString(TextId.ClipsNeedNetwork));
    }

    /// <summary>
    /// Shows an ad. Always returns false, because the publisher's videos pay their gold
    /// themselves and the caller has nothing left to do.
    /// </summary>
    public bool Show(string adTag, MEDIATION_TYPE type)
    {
        if (!isInit || (MyTools.HasRemovedAds && MyTools.GoldCooldownMilliseconds > 0))
            return false;
        if (type == MEDIATION_TYPE.REWARDED_VIDEO)
        {
            MyTools.ShowAdAndVideo(Position, addGold, null);
            MyTools.CommLog("adGold_click", "");
        }
        else if (type == MEDIATION_TYPE.INTERSTITIAL)
        {
            ShowInterstitial();
        }
        return false;
    }

    static void addGold()
    {
        MyTools.CommLog("adGold_success", "");
        MyTools.CheckLog("adGold_num", "");
        MyTools.ADGoldCDBegainTime = MyTools.Now;
        Game.Grant(new Reward(RewardKind.Gold, GoldPerVideo), "video");
    }

    public void OnFailedBattle() => timeoflosebattle++;

    /// <summary>Whether a video may be offered after a lost battle. If so, the wait for the next offer starts.</summary>
    public bool CanShowLoseBattleBonusVideo()
    {
        if (timeoflosebattle < SHOW_ADS_FAILED_BATTLE_N_TIME
            && Clock.RealTime <= timefromlastlosebattle + SHOW_ADS_FAILED_BATTLE_N_MINS * MinuteSeconds)
            return false;
        (timeoflosebattle, timefromlastlosebattle) = (0, Clock.RealTime);
        return true;
    }
}
