using Morvane.Engine;

namespace QProject;

// Loads the bundles of the live event and of the crossbow trial into memory, and applies them.
public sealed partial class QSystem
{
    /// <summary>Downloads the event's bundle when the player requests it.</summary>
    public void DownloadEventInWorldMap() => StartRoutine(DownloadEventBundleData());

    public void DownloadMonkeyEventInWorldMap() => StartRoutine(DownloadMultiEventBundleData());

    IEnumerator<Wait> DownloadMultiEventBundleData()
    {
        downloadCDNCurrentProcess = 0;
        yield return DownloadManager.instance.WaitDownload(NetworkInfos.CDN_FILE_EVENTMULTI_BUNDLE);
        BundleUtil.multiEventBundles = DownloadManager.instance.GetWWW(NetworkInfos.CDN_FILE_EVENTMULTI_BUNDLE) ?? BundleUtil.multiEventBundles;
        BundleUtil.requestLoadFromMultiEventBundles = BundleUtil.multiEventBundles != null;
    }

    /// <summary>Applies the event's bundle, from memory or from the finished downloads.</summary>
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

    /// <summary>Loads the tables of a mini game of the crossbow trial, once per run. Does nothing without a download.</summary>
    /// <param name="suffix">The variant for the player's segment.</param>
    public void ProcessLoadOrDownloadMonkeyConfig(int formId, string suffix, Action<AssetBundle> callback)
    {
        string file = $"MonkeyForm{SavedText.Format(formId)}{suffix}{NetworkInfos.OBJ_FILE_EXTENSION}";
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
