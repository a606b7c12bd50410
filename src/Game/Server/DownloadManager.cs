using Morvane.Engine;

namespace QProject;

/// <summary>
/// Knows the bundles of the content server. No server is attached and nothing is ever fetched: there are only the downloads that
/// lay finished in a local folder when the game began.
/// </summary>
public sealed partial class DownloadManager : SingletonMono<DownloadManager>
{
    static readonly PerRun<Dictionary<string, string[]>> finished = new(() => []);

    /// <summary>For each file that counts as downloaded the folders of the resources that it holds.</summary>
    public static Dictionary<string, string[]> FinishedDownloads => finished.Value;

    public bool IsBundleCached(string name) => FinishedDownloads.ContainsKey(name);

    public bool IsDownloadBundle(string name) => false;

    /// <summary>The bundle of a finished download; null when there is none.</summary>
    public AssetBundle? GetWWW(string url) => FinishedDownloads.TryGetValue(url, out string[]? folders) ? new AssetBundle(folders) : null;

    /// <summary>To be waited for before the bundle is taken: a download ends in a later frame.</summary>
    public Wait WaitDownload(string url) => Wait.Frame;

    /// <summary>How much of some bundles has arrived, 0 to 1.</summary>
    public float ProgressOfBundles(string[] bundlefiles, bool resumeSupport) => Array.TrueForAll(bundlefiles, IsBundleCached) ? 1 : 0;

    /// <summary>Megabytes that have arrived, and in all, of the bundles that were last asked about.</summary>
    public string GetDownloadBundleDetail() => "";
}
