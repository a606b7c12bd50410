using System.Globalization;

namespace QProject;

public sealed partial class DownloadManager
{
    string bundleDownloadDetail = "";

    /// <summary>Returns the download progress of some bundles and their dependencies, 0 to 1.</summary>
    /// <param name="resumeSupport">
    /// Whether the progress must not decrease. It then keeps its last value when everything has been downloaded.
    /// </param>
    public float ProgressOfBundles(string[] bundleFiles, bool resumeSupport)
    {
        long loaded = 0, total = 0;
        foreach (string bundle in bundleFiles.Where(isBundleUrl).Select(Path.GetFileNameWithoutExtension).OfType<string>()
            .SelectMany(name => getDependList(name).Append(name)).Distinct())
        {
            long size = buildStatesDict.TryGetValue(bundle, out var state) ? state.size : 0;
            total += size;
            loaded += IsBundleCached(GetFileName(bundle)) ? size : 0;
        }
        bundleDownloadDetail = "";
        if (total == 0)
            return bundleFiles.Length > 0 && Array.TrueForAll(bundleFiles, IsBundleCached) ? 1 : 0;
        ref long shownBytes = ref Game.downloadCDNCurrentProcess;
        if (!resumeSupport || (loaded != total && loaded >= shownBytes))
            shownBytes = loaded;
        bundleDownloadDetail = string.Create(CultureInfo.InvariantCulture, $"{shownBytes / 1e6:F2}MB/{total / 1e6:F2}MB");
        return (float)shownBytes / total;
    }

    /// <summary>Megabytes downloaded and in total, for the bundles of the last call of <see cref="ProgressOfBundles"/>.</summary>
    public string GetDownloadBundleDetail() => bundleDownloadDetail;
}
