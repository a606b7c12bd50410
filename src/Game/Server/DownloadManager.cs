using System.Globalization;
using System.Text.Json;
using Morvane.Engine;

namespace QProject;

/// <summary>
/// Knows the bundles of the content server. No server is attached and nothing is ever fetched: there are only the downloads that
/// lay finished in local folders when the game began.
/// </summary>
public sealed class DownloadManager : SingletonMono<DownloadManager>
{
    static readonly JsonSerializerOptions asFields = new() { IncludeFields = true };

    static readonly PerRun<Dictionary<string, string[]>> finished = new(() => []);

    readonly Dictionary<string, BundleData> bundleDict = Read<BundleData>("Asb_CW/BundleData", static bundle => bundle.name);
    readonly Dictionary<string, BundleBuildState> buildStatesDict = Read<BundleBuildState>("Asb_CW/BuildStates", static state => state.bundleName);

    string bundleDownloadDetail = "";

    /// <summary>For each file that counts as downloaded the folders of the resources that it holds.</summary>
    public static Dictionary<string, string[]> FinishedDownloads => finished.Value;

    static Dictionary<string, T> Read<T>(string path, Func<T, string> nameOf)
    {
        var byName = new Dictionary<string, T>();
        try
        {
            foreach (var entry in JsonSerializer.Deserialize<List<T>>(Resources.Text(path) ?? "[]", asFields) ?? [])
                byName.TryAdd(nameOf(entry), entry);
        }
        catch (JsonException error)
        {
            Log.Error($"{path} cannot be read: {error.Message}");
        }
        return byName;
    }

    public bool IsBundleCached(string name) => FinishedDownloads.ContainsKey(name);

    /// <summary>It is on its way.</summary>
    public bool IsDownloadBundle(string name) => false;

    /// <summary>The bundle of a finished download; null when there is none.</summary>
    public AssetBundle? GetWWW(string url) => FinishedDownloads.TryGetValue(url, out string[]? folders) ? new AssetBundle(folders) : null;

    /// <summary>To be waited for before the bundle is taken: a download ends in a later frame.</summary>
    public Wait WaitDownload(string url) => Wait.Frame;

    /// <summary>The bundles that a bundle needs, the first one first.</summary>
    public List<string> getDependList(string bundle)
    {
        List<string> parents = [];
        while (bundleDict.TryGetValue(bundle, out var data) && data.parent != "" && !parents.Contains(data.parent))
            parents.Insert(0, bundle = data.parent);
        return parents;
    }

    /// <summary>How much of some bundles, and of those that they need, has arrived, 0 to 1.</summary>
    /// <param name="resumeSupport">What was shown before does not grow smaller.</param>
    public float ProgressOfBundles(string[] bundlefiles, bool resumeSupport)
    {
        long loaded = 0, total = 0;
        foreach (string bundle in bundlefiles.Select(Path.GetFileNameWithoutExtension).OfType<string>()
            .SelectMany(name => getDependList(name).Append(name)).Distinct())
        {
            long size = buildStatesDict.TryGetValue(bundle, out var state) ? state.size : 0;
            total += size;
            loaded += IsBundleCached(bundle + NetworkInfos.OBJ_FILE_EXTENSION) ? size : 0;
        }
        bundleDownloadDetail = "";
        if (total == 0)
            return bundlefiles.Length > 0 && Array.TrueForAll(bundlefiles, IsBundleCached) ? 1 : 0;
        ref long shown = ref QSystem.instance.downloadCDNCurrentProcess;
        if (!resumeSupport || (loaded != total && loaded >= shown))
            shown = loaded;
        bundleDownloadDetail = string.Create(CultureInfo.InvariantCulture, $"{shown / 1e6:F2}MB/{total / 1e6:F2}MB");
        return (float)shown / total;
    }

    /// <summary>Megabytes that have arrived, and in all, of the bundles that were last asked about.</summary>
    public string GetDownloadBundleDetail() => bundleDownloadDetail;
}
