using System.Text.Json;
using Morvane.Engine;

namespace QProject;

/// <summary>
/// Knows the bundles of the content server. No server is attached and nothing is ever fetched: there are only the downloads that
/// lay finished in local folders when the game began. The other files hold where bundles lie, and who waits for one.
/// </summary>
public sealed partial class DownloadManager : SingletonMono<DownloadManager>
{
    static readonly PerRun<Dictionary<string, string[]>> finished = new(() => []);

    readonly Dictionary<string, BundleData> bundleDict = Read<List<BundleData>>("Asb_CW/BundleData").DistinctBy(static bundle => bundle.name)
        .ToDictionary(static bundle => bundle.name);
    readonly Dictionary<string, BundleBuildState> buildStatesDict = Read<List<BundleBuildState>>("Asb_CW/BuildStates")
        .DistinctBy(static state => state.bundleName).ToDictionary(static state => state.bundleName);

    /// <summary>For each file that counts as downloaded the folders of the resources that it holds.</summary>
    public static Dictionary<string, string[]> FinishedDownloads => finished.Value;

    protected override void OnCreated() => SceneObject.KeepAcrossScenes = true;

    /// <summary>What cannot be read counts as empty.</summary>
    static T Read<T>(string path) where T : new()
    {
        try
        {
            return Resources.Text(path) is { } text && JsonSerializer.Deserialize(text, typeof(T), BundleFiles.Default) is T read ? read : new T();
        }
        catch (JsonException error)
        {
            Log.Error($"{path} cannot be read: {error.Message}");
            return new T();
        }
    }

    /// <summary>Only the server's own bundles are kept.</summary>
    public bool IsBundleCached(string url) => !isAbsoluteUrl(url) && FinishedDownloads.ContainsKey(url);

    /// <summary>The bundle of a finished download; null when there is none.</summary>
    public AssetBundle? GetWWW(string url) => FinishedDownloads.TryGetValue(url, out string[]? folders) ? new AssetBundle(folders) : null;

    /// <summary>The bundles that a bundle needs, the first one first.</summary>
    public List<string> getDependList(string bundle)
    {
        List<string> parents = [];
        while (bundleDict.TryGetValue(bundle, out var data) && data.parent != "" && !parents.Contains(data.parent))
            parents.Insert(0, bundle = data.parent);
        return parents;
    }
}
