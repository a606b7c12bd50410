using Morvane.Engine;
using QProject;

namespace LAdModule;

/// <summary>Keeps some videos of each pool loaded, so that a request can be granted immediately.</summary>
public static class LoaderManager
{
    const int Minute = 60_000;

    sealed class Work
    {
        public readonly Loader_ECPM Loader = new();

        /// <summary>Timeouts of the current requests, by video.</summary>
        public readonly Dictionary<string, GTimer> LoadTimeouts = [];

        /// <summary>Pools for which another attempt is scheduled.</summary>
        public readonly HashSet<AdType> Resting = [];
    }

    static readonly PerRun<Work> work = new(() => new Work());

    public static Loader_ECPM mLoader => work.Value.Loader;

    public static AdDetail? getReadyAd(AdType poolType) => mLoader.getNextReadyAd(poolType);

    /// <summary>Called when the pools are known.</summary>
    public static void startInit()
    {
        ForgetFailuresLater();
        LoadEvents.LoadResultEvent += OnLoadResult;
        LoadEvents.PlayResultEvent += OnPlayResult;
        LoadEvents.CloseEvent += OnClose;
        foreach (var pool in (ReadOnlySpan<AdType>)[AdType.AD, AdType.Video, AdType.Banner])
            startLoad(pool, "start");
    }

    static void ForgetFailuresLater() => GHandler.WaitForMillSeconds(Minute, static () =>
    {
        mLoader.ResetFailStatus();
        ForgetFailuresLater();
    });

    /// <summary>Loads more videos, unless there are enough.</summary>
    /// <param name="where">The reason, for the event log.</param>
    public static void startLoad(AdType poolType, string where)
    {
        if (!mLoader.NeedCacheNext(poolType))
            return;
        if (mLoader.getNextLoadItems(poolType) is not { Count: > 0 } batch)
        {
            TryAgainLater(poolType);
            return;
        }
        Trace.Event("videos", $"load={string.Join(',', batch)} pool={poolType} at=\"{where}\"");
        PlatManager.CurrentPlat.LoadAd(poolType, batch);
        foreach (var video in batch)
        {
            mLoader.AddLoading(poolType, video);
            work.Value.LoadTimeouts[video.mAdUnitID] = GHandler.WaitForMillSeconds(Minute, () =>
            {
                work.Value.LoadTimeouts.Remove(video.mAdUnitID);
                mLoader.loadResult(false, poolType, video);
                startLoad(poolType, "timeout");
            });
        }
    }

    /// <summary>Schedules another attempt, unless the pool already has one.</summary>
    static void TryAgainLater(AdType poolType)
    {
        if (work.Value.Resting.Add(poolType))
            GHandler.WaitForMillSeconds(Minute, () =>
            {
                work.Value.Resting.Remove(poolType);
                startLoad(poolType, "wait");
            });
    }

    static void OnLoadResult(bool isLoaded, EventData item)
    {
        var video = item.FindAd();
        if (video != null)
        {
            if (work.Value.LoadTimeouts.Remove(video.mAdUnitID, out var timeout))
                timeout.Stop();
            if (isLoaded)
            {
                mLoader.addReady(item.poolType, video);
                ReportFirst(item.poolType, video);
            }
            mLoader.loadResult(isLoaded, item.poolType, video);
        }
        if (!mLoader.NeedCacheNext(item.poolType))
            return;
        if (mLoader.CheckCanLoadAd(item.poolType))
            startLoad(item.poolType, "loaded");
        else
            TryAgainLater(item.poolType);
    }

    /// <summary>Reports, once per installation, the index in its pool of the first video that could be loaded.</summary>
    static void ReportFirst(AdType poolType, AdDetail video)
    {
        string name = $"{__InternalHelper.getAdName(poolType)}_FirstHit";
        if (AdHelper.Mark(name))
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
