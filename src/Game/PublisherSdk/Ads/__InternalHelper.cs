using Morvane.Engine;
using QProject;

namespace LAdModule;

/// <summary>Decides whether a video is shown, and notifies the caller of the result.</summary>
public static class __InternalHelper
{
    const string ListenerName = "__dynamic_event__", VipKey = "__ad_vip__", VipRequestedKey = "__vip__fix__";

    /// <summary>Milliseconds after the start of a video in which its pool shows no other.</summary>
    const int PlayingMilliseconds = 3000;

    sealed class State
    {
        /// <summary>Callbacks for the end of a video.</summary>
        public readonly Dictionary<AdDetail, Action<bool>> Callbacks = [];

        /// <summary>The place where a video was last shown, by network and video.</summary>
        public readonly Dictionary<string, int> Positions = [];

        public readonly HashSet<AdType> Playing = [];
    }

    static readonly PerRun<State> state = new(() => new State());

    /// <summary>
    /// Whether the player has paid for a game without videos that start by themselves.
    /// This is requested once per installation.
    /// </summary>
    public static bool VIP { get => Preferences.GetInt(VipKey) == 1; set => Preferences.SetInt(VipKey, value ? 1 : 0); }

    internal static void init()
    {
        // Before the loader, so that an error there cannot cost the player a reward.
        LoadEvents.PlayResultEvent += OnPlayResult;
        new SceneObject(ListenerName) { KeepAcrossScenes = true }.AddComponent<LoadEvents>();
        PlatManager.CurrentPlat.setEventObjName(ListenerName);
        AdHelper.Instance.LoadADConfig();
        if (AdHelper.TrySetFlag(VipRequestedKey))
            VIP = PlatManager.CurrentPlat.CheckIsVIP();
    }

    /// <summary>Returns the name of a pool in reports.</summary>
    public static string getAdName(AdType type) => type switch
    {
        AdType.AD => "ScreenAd",
        AdType.Video => "Video",
        _ => "unkown",
    };

    /// <summary>Returns the place where the video was last shown.</summary>
    public static int getPos(string platform, string unit) => state.Value.Positions.GetValueOrDefault($"{platform}_{unit}");

    /// <summary>Whether a video of this pool has just started. No other one is shown then.</summary>
    public static bool IsPlaying(AdType poolType) => state.Value.Playing.Contains(poolType);

    /// <param name="bottom">The layout over the game, together with <paramref name="bgColor"/>.</param>
    public static AdStatus showAd(int position, AdType poolType, bool bottom, string bgColor, Action<bool> callback)
    {
        var video = LoaderManager.getReadyAd(poolType);
        var (status, report) = GetStatus(position, poolType, video);
        if (status == AdStatus.READY)
        {
            status = AdStatus.PLAYING;
            (video!.bottom, video.bgColor) = (bottom, bgColor);
            Show(position, poolType, video, callback);
        }
        else
        {
            callback(false);
        }
        Trace.Event("video", $"position={position} answer={report}");
        string name = $"{getAdName(poolType)}Request";
        PlatManager.CurrentPlat.SendFacebookLog(name, report);
        PlatManager.CurrentPlat.SendFirebaseLog(name, report);
        return status;
    }

    /// <summary>Returns the result, and its name in reports.</summary>
    static (AdStatus Status, string Report) GetStatus(int position, AdType poolType, AdDetail? video)
    {
        if (!PushDataManager.HasData)
            return (AdStatus.NO_CONFIG, "no_data");
        if (IsPlaying(poolType))
            return (AdStatus.PLAYING, "playing");
        var rule = PushDataManager.findConvertParam(position);
        if (AdHelper.GetPlaysLeftToday(position) == 0)
            return (AdStatus.PALY_TIMES_LIMIT, "limit");
        if (poolType == AdType.AD)
        {
            if (VIP)
                return (AdStatus.VIP, "vip");
            if (rule == null)
                return (AdStatus.NO_ADVANCE, "no_advance");
            if (QSystem.random.Next(1, 101) > rule.mPushRate)
                return (AdStatus.RATE_SKIP, "no_rate");
        }
        return video == null ? (AdStatus.NO_READY, "no_ready") : (AdStatus.READY, "play");
    }

    static void Show(int position, AdType poolType, AdDetail video, Action<bool> callback)
    {
        state.Value.Callbacks[video] = callback;
        state.Value.Positions[$"{video.mAdPlat}_{video.mAdUnitID}"] = position;
        state.Value.Playing.Add(poolType);
        GHandler.WaitForMillSeconds(PlayingMilliseconds, () => state.Value.Playing.Remove(poolType));
        PlatManager.CurrentPlat.ShowAd(position, poolType, video);
    }

    static void OnPlayResult(bool isWatched, int position, EventData item)
    {
        if (item.FindAd() is { } video && state.Value.Callbacks.Remove(video, out var callback))
            callback(isWatched);
    }
}
