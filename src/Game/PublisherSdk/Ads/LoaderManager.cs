using Morvane.Engine;
using QProject;

namespace LAdModule;

/// <summary>Keeps some videos of each pool loaded, so that a request can be granted immediately.</summary>
public static class LoaderManager
{
    const int MinuteMilliseconds = 60_000;

    sealed class State
    {
        public readonly Loader_ECPM Loader = new();

        /// <summary>Timeouts of the current requests, by video.</summary>
        public readonly Dictionary<string, GTimer> LoadTimeouts = [];

        /// <summary>Pools for which another attempt is scheduled.</summary>
        public readonly HashSet<AdType> PoolsWithRetry = [];
    }

    static readonly PerRun<State> state = new(() => new State());

    public static Loader_ECPM mLoader => state.Value.Loader;

    public static AdDetail? getReadyAd(AdType poolType) => mLoader.getNextReadyAd(poolType);

    /// <summary>Called when the pools are known.</summary>
    public static void startInit()
    {
        ScheduleFailureReset();
        LoadEvents.LoadResultEvent += OnLoadResult;
        LoadEvents.PlayResultEvent += OnPlayResult;
        LoadEvents.CloseEvent += OnClose;
        foreach (var pool in (ReadOnlySpan<AdType>)[AdType.AD, AdType.Video, AdType.Banner])
            startLoad(pool, "start");
    }

    static void ScheduleFailureReset() => GHandler.WaitForMillSeconds(MinuteMilliseconds, static () =>
    {
        mLoader.ResetFailStatus();
        ScheduleFailureReset();
    });

    /// <summary>Loads more videos, unless there are enough.</summary>
    /// <param name="reason">The reason, for the event log.</param>
    public static void startLoad(AdType poolType, string reason)
    {
        if (!mLoader.NeedCacheNext(poolType))
            return;
        if (mLoader.getNextLoadItems(poolType) is not { Count: > 0 } batch)
        {
            ScheduleRetry(poolType);
            return;
        }
        Trace.Event("videos", $"load={string.Join(',', batch)} pool={poolType} at=\"{reason}\"");
        PlatManager.CurrentPlat.LoadAd(poolType, batch);
        foreach (var video in batch)
        {
            mLoader.AddLoading(poolType, video);
            state.Value.LoadTimeouts[video.mAdUnitID] = GHandler.WaitForMillSeconds(MinuteMilliseconds, () =>
            {
                state.Value.LoadTimeouts.Remove(video.mAdUnitID);
                mLoader.loadResult(result: false, poolType, video);
                startLoad(poolType, "timeout");
            });
        }
    }

    /// <summary>Schedules another attempt, unless the pool already has one.</summary>
    static void ScheduleRetry(AdType poolType)
    {
        if (state.Value.PoolsWithRetry.Add(poolType))
            GHandler.WaitForMillSeconds(MinuteMilliseconds, () =>
            {
                state.Value.PoolsWithRetry.Remove(poolType);
                startLoad(poolType, "wait");
            });
    }

    static void OnLoadResult(bool isLoaded, EventData item)
    {
        var video = item.FindAd();
        if (video != null)
        {
            if (state.Value.LoadTimeouts.Remove(video.mAdUnitID, out var timeout))
                timeout.Stop();
            if (isLoaded)
            {
                mLoader.addReady(item.poolType, video);
                ReportFirstLoad(item.poolType, video);
            }
            mLoader.loadResult(isLoaded, item.poolType, video);
        }
        if (!mLoader.NeedCacheNext(item.poolType))
            return;
        if (mLoader.CheckCanLoadAd(item.poolType))
            startLoad(item.poolType, "loaded");
        else
            ScheduleRetry(item.poolType);
    }

    /// <summary>Reports, once per installation, the index in its pool of the first video that could be loaded.</summary>
    static void ReportFirstLoad(AdType poolType, AdDetail video)
    {
        string name = $"{__InternalHelper.getAdName(poolType)}_FirstHit";
        if (AdHelper.TrySetFlag(name))
            PlatManager.CurrentPlat.SendFirebaseLog(name, $"{PushDataManager.findAdDetailIndex(poolType, video)}");
    }

    static void OnPlayResult(bool isWatched, int position, EventData item)
    {
        var video = item.FindAd();
        string name = __InternalHelper.getAdName(item.poolType) + (isWatched && video != null ? "PlaySuccess" : "PlayFail");
        PlatManager.CurrentPlat.SendFirebaseLog(name, item.channel);
        PlatManager.CurrentPlat.SendFirebaseLog($"{name}_{item.channel}", "");
        PlatManager.CurrentPlat.SendFacebookLog(name, item.channel);
        if (video == null)
            return;
        // Only counts if it was still ready, because a network may report the end twice.
        if (isWatched && mLoader.isInReadyList(item.poolType, video))
        {
            VideoEvents.checkIsVideoLiker(item.channel, item.poolType);
            AdHelper.AddAdPlayedTimesToDayAtPosition(position);
            AdHelper.AddPushItemAlreadyPlayTimesToday(video);
        }
        mLoader.RemoveReady(item.poolType, video);
    }

    static void OnClose(int position, EventData item) => startLoad(item.poolType, "close");
}
