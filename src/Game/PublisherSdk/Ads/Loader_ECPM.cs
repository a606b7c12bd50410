using Morvane.Engine;

namespace LAdModule;

/// <summary>Loads the videos with the highest earnings first, a few at a time, and keeps up to three per pool loaded.</summary>
public sealed class Loader_ECPM : ILoader
{
    const int MaxReady = 3;

    /// <summary>A network with its own limit for failures.</summary>
    const string StrictNetwork = "huaweiad";
    const int StrictNetworkTries = 2;

    /// <summary>Whether a video may be tried again, because it has not failed too often.</summary>
    public bool checkIsFailTimeLimit(AdType poolType, AdDetail item) => getLoadFailTimes(item)
        < (item.mAdPlat == StrictNetwork ? StrictNetworkTries : Preferences.GetInt(AdHelper.GetKey("retryTimes_", poolType), DefaultTries));

    static int getBatchSize(AdType poolType) => Preferences.GetInt(AdHelper.GetKey("batchSize_", poolType), DefaultBatchSize);

    public bool checkCanLoad(AdType poolType, AdDetail item) =>
        AdHelper.isPushItemHasPlayTimeToday(item) && !isInFailList(poolType, item) && !isInLoadings(poolType, item) && !isInReadyList(poolType, item)
        && checkIsFailTimeLimit(poolType, item);

    public override bool CheckCanLoadAd(AdType poolType) => Items.GetValueOrDefault(poolType)?.Exists(item => checkCanLoad(poolType, item)) == true;

    public override List<AdDetail>? getNextLoadItems(AdType poolType) =>
        Items.GetValueOrDefault(poolType)?.Where(item => checkCanLoad(poolType, item)).Take(Math.Max(1, getBatchSize(poolType))).ToList();

    public override bool NeedCacheNext(AdType poolType)
    {
        int availableCount = Readys.GetValueOrDefault(poolType, []).Count + Loadings.GetValueOrDefault(poolType, []).Count;
        return Items.GetValueOrDefault(poolType) is { } pool && availableCount < Math.Min(MaxReady, pool.Count);
    }

    public override AdDetail? getNextReadyAd(AdType poolType) => Readys.GetValueOrDefault(poolType)?.FirstOrDefault();
}
