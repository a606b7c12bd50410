using Morvane.Engine;

namespace QProject;

/// <summary>Assets that came with a download, by name.</summary>
public sealed class AssetBundle(IReadOnlyDictionary<string, object> assets)
{
    static readonly string[] endings = [".tsv", ".json", ".txt"];

    /// <summary>The texts of a resource folder and of those in it.</summary>
    public static AssetBundle OfFolder(string folder)
    {
        string place = Path.Combine(Resources.Folder, folder);
        var texts = new Dictionary<string, object>();
        foreach (string file in Directory.EnumerateFiles(place, "*", SearchOption.AllDirectories).Order(StringComparer.Ordinal))
            if (endings.Contains(Path.GetExtension(file)))
                texts.TryAdd(Path.GetFileNameWithoutExtension(file), Resources.ReadText(file));
        return new AssetBundle(texts);
    }

    public bool Contains(string name) => assets.ContainsKey(name);

    public T? Load<T>(string name) where T : class => assets.GetValueOrDefault(name) as T;
}
