using Morvane.Engine;

namespace LAdModule;

/// <summary>The content of the configuration: the videos of each pool, the best first, and the rules of each place.</summary>
public static class PushDataManager
{
    static readonly PerRun<Dictionary<int, AdCoverParam>> mConvertParams = new(() => []);
    static readonly PerRun<Dictionary<AdType, List<AdDetail>>> mAdMap = new(() => []);

    public static bool HasData => mAdMap.Value.Count > 0;

    /// <summary>Adds a rule. It replaces an earlier one for the same place.</summary>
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

    internal static void SortByEarnings(List<AdDetail> videos) => videos.Sort(static (left, right) => right.mAdUnitECPM.CompareTo(left.mAdUnitECPM));

    public static AdDetail? findAdDetail(AdType poolType, string? platform, string? unit) =>
        mAdMap.Value.GetValueOrDefault(poolType)?.Find(video => video.mAdPlat == platform && video.mAdUnitID == unit);

    /// <summary>Returns the index of a video in its pool; -1 if the pool does not contain it.</summary>
    public static int findAdDetailIndex(AdType poolType, AdDetail item) => mAdMap.Value.GetValueOrDefault(poolType)?.IndexOf(item) ?? -1;

    /// <summary>Returns copies of the lists, with the same video objects.</summary>
    public static Dictionary<AdType, List<AdDetail>> copyAds() => mAdMap.Value.ToDictionary(static pool => pool.Key, static pool => pool.Value.ToList());
}
