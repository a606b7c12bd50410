using System.Text.Json;
using Morvane.Engine;

namespace QProject;

/// <summary>
/// Manages the content server's bundles. No server is connected and nothing is downloaded: the only finished downloads are
/// local folders that were registered when the game started. The other files of this class contain the addresses, the
/// requests and the progress.
/// </summary>
public sealed partial class DownloadManager : SingletonMono<DownloadManager>
{
    static readonly PerRun<Dictionary<string, string[]>> finished = new(() => []);

    readonly Dictionary<string, BundleData> bundleDict = ReadJson<List<BundleData>>("Asb_CW/BundleData").DistinctBy(static bundle => bundle.name)
        .ToDictionary(static bundle => bundle.name);
    readonly Dictionary<string, BundleBuildState> buildStatesDict = ReadJson<List<BundleBuildState>>("Asb_CW/BuildStates")
        .DistinctBy(static state => state.bundleName).ToDictionary(static state => state.bundleName);

    /// <summary>The resource folders in each file that counts as downloaded.</summary>
    public static Dictionary<string, string[]> FinishedDownloads => finished.Value;

    protected override void OnCreated() => SceneObject.KeepAcrossScenes = true;

    /// <summary>Reads a JSON file. An invalid one counts as empty.</summary>
    static T ReadJson<T>(string path) where T : new()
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

    /// <summary>Only the server's own bundles are stored.</summary>
    public bool IsBundleCached(string url) => !isAbsoluteUrl(url) && FinishedDownloads.ContainsKey(url);

    /// <summary>Returns the bundle of a finished download; null if there is none.</summary>
    public AssetBundle? GetWWW(string url) => FinishedDownloads.TryGetValue(url, out string[]? folders) ? new AssetBundle(folders) : null;

    /// <summary>Returns the dependencies of a bundle in the order in which they must be loaded.</summary>
    public List<string> getDependList(string bundle)
    {
        List<string> parents = [];
        while (bundleDict.TryGetValue(bundle, out var data) && data.parent != "" && !parents.Contains(data.parent))
            parents.Insert(0, bundle = data.parent);
        return parents;
    }
}
