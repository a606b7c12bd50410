using Morvane.Engine;

namespace QProject;

/// <summary>The bundles of the live event and of the crossbow trial: into memory, and what follows from that.</summary>
public sealed partial class QSystem
{
    /// <summary>Fetches the event's bundle for a player who asked for it.</summary>
    public void DownloadEventInWorldMap() => StartRoutine(DownloadEventBundleData());

    public void DownloadMonkeyEventInWorldMap() => StartRoutine(DownloadMultiEventBundleData());

    IEnumerator<Wait> DownloadMultiEventBundleData()
    {
        downloadCDNCurrentProcess = 0;
        yield return DownloadManager.instance.WaitDownload(NetworkInfos.CDN_FILE_EVENTMULTI_BUNDLE);
        BundleUtil.multiEventBundles = DownloadManager.instance.GetWWW(NetworkInfos.CDN_FILE_EVENTMULTI_BUNDLE) ?? BundleUtil.multiEventBundles;
        BundleUtil.requestLoadFromMultiEventBundles = BundleUtil.multiEventBundles != null;
    }

    /// <summary>Uses the event's bundle, which lies among the downloads or is in memory already.</summary>
    public void LoadEventBundle()
    {
        BundleUtil.abBundles ??= DownloadManager.instance.GetWWW(GetUrlEventBundle());
        ProcessEventBundleData();
    }

    public void ProcessEventBundleData()
    {
        if (BundleUtil.abBundles is not { } bundle)
            return;
        BundleUtil.requestLoadFromBundles = true;
        BundleUtil.LoadDefaultConfig();
        EventStatics.LoadConfigResourceAffects(bundle);
    }

    public void LoadMonkeyEventBundle()
    {
        BundleUtil.multiEventBundles ??= DownloadManager.instance.GetWWW(NetworkInfos.CDN_FILE_EVENTMULTI_BUNDLE);
        ProcessDataMultiEventBundleData();
    }

    public void ProcessDataMultiEventBundleData() => BundleUtil.requestLoadFromMultiEventBundles |= BundleUtil.multiEventBundles != null;

    /// <summary>Brings the tables that go with a mini game of the crossbow trial, once. Without a download nothing happens.</summary>
    /// <param name="suffix">The variant that the player's group gets.</param>
    public void ProcessLoadOrDownloadMonkeyConfig(int formId, string suffix, Action<AssetBundle> callback)
    {
        string file = $"MonkeyForm{SavedText.Of(formId)}{suffix}{NetworkInfos.OBJ_FILE_EXTENSION}";
        if (formId is >= 1 and <= 4 && !BundleUtil.IsAssetBundleLoaded(file))
            StartRoutine(LoadOrDownloadMonkeyConfigs(file, callback));
    }

    static IEnumerator<Wait> LoadOrDownloadMonkeyConfigs(string bundleName, Action<AssetBundle> callback)
    {
        yield return DownloadManager.instance.WaitDownload(bundleName);
        if (DownloadManager.instance.GetWWW(bundleName) is not { } bundle)
            yield break;
        callback(bundle);
        BundleUtil.MarkAssetBundleIsLoaded(bundleName);
    }
}
