using System.Globalization;
using System.Text.Json.Nodes;
using Morvane.Engine;
using QProject;
using XQSDK;
using HttpClient = QProject.HttpClient;

namespace LAdModule;

/// <summary>Loads the list of available videos. The last valid list is saved, and used when none can be loaded.</summary>
public sealed partial class AdHelper
{
    const string CacheKey = "ad_config_cache_pre";
    const int MaxRequests = 3, RetryMilliseconds = 30_000;

    static readonly PerRun<AdHelper> instance = new(() => new AdHelper());

    int mAdReloadTimes;

    public static AdHelper Instance => instance.Value;

    public void LoadADConfig()
    {
        if (mAdReloadTimes++ < MaxRequests)
            PlatManager.CurrentPlat.GetAdConfig(HandleResponse);
    }

    void HandleResponse(string response)
    {
        string text = response == "" ? Preferences.GetText(CacheKey) : response;
        if (text == "")
        {
            GHandler.WaitForMillSeconds(RetryMilliseconds, LoadADConfig);
            return;
        }
        if (HttpClient.ReadJson(text) is not JsonObject config || config.optInt("status", 0) != 1)
            return;
        Preferences.SetText(CacheKey, text);
        Preferences.Save();
        ParseADConfig(config);
    }

    /// <summary>Skips invalid entries and applies the others.</summary>
    public void ParseADConfig(JsonObject config)
    {
        foreach (var rule in config.optArray("coverParam") ?? [])
            PushDataManager.addConvertItem(AdCoverParam.Parse(rule as JsonObject));
        if (config.optArray("data") is not { Count: > 0 } pools)
            return;
        foreach (var pool in pools)
            ParsePool(pool as JsonObject);
        PushDataManager.sort();
        LoaderManager.startInit();
    }

    static void ParsePool(JsonObject? pool)
    {
        var type = (AdType)pool.optInt("pool_type", (int)AdType.Null);
        if (type == AdType.Null || pool.optArray("ad_detail") is not { } entries)
            return;
        Preferences.SetInt(GetKey("retryTimes_", type), pool.optInt("retryTimes", ILoader.DefaultTries));
        Preferences.SetInt(GetKey("batchSize_", type), pool.optInt("batchSize", ILoader.DefaultBatchSize));
        var videos = new List<AdDetail>();
        foreach (var entry in entries)
        {
            if (AdDetail.Parse(entry?.ToString() ?? "") is not { } video || !PlatManager.CurrentPlat.HasAdType(video.mAdPlat, video.mAdUnitType))
                Log.Error($"There is no such video: {entry}");
            else if (isPushItemHasPlayTimeToday(video))
                videos.Add(video);
        }
        PushDataManager.addAdPoolDatas(type, videos);
    }

    /// <summary>Returns the key of a setting that is saved per pool.</summary>
    internal static string GetKey(string setting, AdType pool) => setting + ((int)pool).ToString(CultureInfo.InvariantCulture);
}
