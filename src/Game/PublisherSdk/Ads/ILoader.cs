using Morvane.Engine;
using QProject;

namespace LAdModule;

/// <summary>
/// Tracks for each video whether it is ready, loading or failed. Derived classes decide which one is loaded next.
/// </summary>
public abstract class ILoader
{
    internal const int DefaultTries = 3, DefaultBatchSize = 3;

    /// <summary>Milliseconds before a failed video can be tried again.</summary>
    const int FailureCooldownMilliseconds = 30_000;

    /// <summary>Seconds after which the failures of a video are forgotten.</summary>
    const int FailureMemorySeconds = 300;

    protected Dictionary<AdType, List<AdDetail>> Readys { get; } = [];
    protected Dictionary<AdType, List<AdDetail>> Fails { get; } = [];
    protected Dictionary<AdType, List<AdDetail>> Loadings { get; } = [];

    /// <summary>Time of the last failure of each video, in seconds.</summary>
    readonly Dictionary<AdDetail, long> failTimeMap = [];

    /// <summary>Number of failures since a video was last loaded, by network and video.</summary>
    readonly Dictionary<string, int> LoadFailTimesMap = [];

    Dictionary<AdType, List<AdDetail>> _items = [];

    /// <summary>The pools, copied when the first video was loaded.</summary>
    protected Dictionary<AdType, List<AdDetail>> Items => _items.Count > 0 ? _items : _items = PushDataManager.copyAds();

    public abstract List<AdDetail>? getNextLoadItems(AdType poolType);

    public abstract AdDetail? getNextReadyAd(AdType poolType);

    /// <summary>Whether another video should be loaded in advance.</summary>
    public abstract bool NeedCacheNext(AdType poolType);

    /// <summary>Whether there is a video that can be loaded now.</summary>
    public abstract bool CheckCanLoadAd(AdType poolType);

    static List<AdDetail> GetList(Dictionary<AdType, List<AdDetail>> lists, AdType poolType)
    {
        if (!lists.TryGetValue(poolType, out var list))
            lists[poolType] = list = [];
        return list;
    }

    static string GetKey(AdDetail detail) => $"{detail.mAdPlat}_{detail.mAdUnitID}";

    public void addReady(AdType poolType, AdDetail detail)
    {
        if (!AdHelper.isPushItemHasPlayTimeToday(detail))
            return;
        var list = GetList(Readys, poolType);
        list.Add(detail);
        PushDataManager.SortByEarnings(list);
    }

    /// <summary>Returns whether others are still ready.</summary>
    public bool RemoveReady(AdType poolType, AdDetail detail)
    {
        var list = GetList(Readys, poolType);
        list.Remove(detail);
        return list.Count > 0;
    }

    public void AddLoading(AdType poolType, AdDetail detail)
    {
        if (!isInLoadings(poolType, detail))
            GetList(Loadings, poolType).Add(detail);
    }

    public bool isInLoadings(AdType poolType, AdDetail detail) => GetList(Loadings, poolType).Contains(detail);

    public bool isInFailList(AdType poolType, AdDetail detail) => GetList(Fails, poolType).Contains(detail);

    public bool isInReadyList(AdType poolType, AdDetail detail) => GetList(Readys, poolType).Contains(detail);

    public int getLoadFailTimes(AdDetail detail) => LoadFailTimesMap.GetValueOrDefault(GetKey(detail));

    public void loadResult(bool result, AdType poolType, AdDetail? detail)
    {
        if (detail == null)
            return;
        failTimeMap.Remove(detail);
        GetList(Loadings, poolType).Remove(detail);
        var fails = GetList(Fails, poolType);
        if (result)
        {
            LoadFailTimesMap.Remove(GetKey(detail));
            fails.Remove(detail);
            return;
        }
        LoadFailTimesMap[GetKey(detail)] = getLoadFailTimes(detail) + 1;
        failTimeMap[detail] = NowSeconds;
        fails.Add(detail);
        GHandler.WaitForMillSeconds(FailureCooldownMilliseconds, () => fails.Remove(detail));
    }

    static long NowSeconds => Clock.LocalNow.Ticks / TimeSpan.TicksPerSecond;

    /// <summary>Forgets the failures of videos that failed long ago, so that they can be tried again.</summary>
    public void ResetFailStatus()
    {
        var expired = failTimeMap.Where(static failure => NowSeconds - failure.Value >= FailureMemorySeconds)
            .Select(static failure => failure.Key).ToList();
        foreach (var detail in expired)
        {
            failTimeMap.Remove(detail);
            LoadFailTimesMap.Remove(GetKey(detail));
            foreach (var fails in Fails.Values)
                fails.Remove(detail);
        }
    }
}
