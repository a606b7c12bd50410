using Morvane.Engine;

namespace QProject;

/// <summary>
/// A list of assets and their folders. The text has a header line, then one line per asset: the name with its extension,
/// a tab, and the folders separated by ";".
/// </summary>
public sealed class AsbAssetsInfo
{
    public List<AsbAssetPath> asbAssetPaths = [];

    readonly Dictionary<string, AsbAssetPath> byName = [];

    public static AsbAssetsInfo Load(string path)
    {
        var list = new AsbAssetsInfo();
        foreach (string line in (Resources.Text(path) ?? "").Split('\n', StringSplitOptions.RemoveEmptyEntries).Skip(1))
        {
            string[] cells = line.TrimEnd('\r').Split('\t');
            list.Add(cells[0], cells.Length > 1 ? cells[1].Split(';') : []);
        }
        return list;
    }

    public void Add(string assetName, params string[] folders)
    {
        var entry = new AsbAssetPath { assetName = assetName, assetPath = [.. folders] };
        asbAssetPaths.Add(entry);
        byName.TryAdd(assetName, entry);
    }

    /// <summary>
    /// Returns the resource path of an asset, or <see cref="QSystem.noFindPath"/> if the list does not contain it.
    /// </summary>
    public string Find(string name, string extension)
    {
        if (!byName.TryGetValue(name + extension, out var entry) || entry.assetPath.Count == 0)
            return QSystem.noFindPath;
        if (entry.assetPath.Count > 1)
            Log.Error("AAAA 有多个同名资源！！");
        string folder = entry.assetPath[0];
        return folder.Length == 0 || folder.EndsWith('/') ? folder + name : $"{folder}/{name}";
    }
}
