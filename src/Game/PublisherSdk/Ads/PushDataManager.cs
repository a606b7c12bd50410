using Morvane.Engine;

namespace LAdModule;

/// <summary>What the configuration has brought: the videos of each pool, the best first, and the rules of each place.</summary>
public static class PushDataManager
{
    static readonly PerRun<Dictionary<int, AdCoverParam>> mConvertParams = new(() => []);
    static readonly PerRun<Dictionary<AdType, List<AdDetail>>> mAdMap = new(() => []);

    public static bool HasData => mAdMap.Value.Count > 0;

    /// <summary>A later rule for the same place takes the place of the earlier one.</summary>
    public static void addConvertItem(AdCoverParam? convert)
    {
        if (convert != null)
            mConvertParams.Value[convert.position] = convert;
    }

    public static AdCoverParam? findConvertParam(int position) => mConvertParams.Value.GetValueOrDefault(position);

    public static void addAdPoolDatas(AdType poolType, List<AdDetail> items)
    {
        if (!mAdMap.Value.TryAdd(poolType, items))
            mAdMap.Value[poolType].AddRange(items);
    }

    public static void sort()
    {
        foreach (var pool in mAdMap.Value.Values)
            SortByEarnings(pool);
    }

    internal static void SortByEarnings(List<AdDetail> videos) => videos.Sort(static (one, other) => other.mAdUnitECPM.CompareTo(one.mAdUnitECPM));

    public static AdDetail? findAdDetail(AdType poolType, string? plat, string? unit) =>
        mAdMap.Value.GetValueOrDefault(poolType)?.Find(video => video.mAdPlat == plat && video.mAdUnitID == unit);

    /// <summary>A video's place in its pool; -1 when it is not there.</summary>
    public static int findAdDetailIndex(AdType poolType, AdDetail item) => mAdMap.Value.GetValueOrDefault(poolType)?.IndexOf(item) ?? -1;

    /// <summary>Copies of the pools: the same videos in lists of their own.</summary>
    public static Dictionary<AdType, List<AdDetail>> copyAds() => mAdMap.Value.ToDictionary(static pool => pool.Key, static pool => pool.Value.ToList());
}
