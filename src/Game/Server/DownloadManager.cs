namespace QProject;

/// <summary>Knows the bundles of the content server. No server is attached: there is none to fetch, and none on its way.</summary>
public sealed partial class DownloadManager : SingletonMono<DownloadManager>
{
    public bool IsBundleCached(string name) => false;

    public bool IsDownloadBundle(string name) => false;

    /// <summary>How much of some bundles has arrived, 0 to 1.</summary>
    public float ProgressOfBundles(string[] bundlefiles, bool resumeSupport) => 0;

    /// <summary>Megabytes that have arrived, and in all, of the bundles that were last asked about.</summary>
    public string GetDownloadBundleDetail() => "";
}
