using Morvane.Engine;

namespace QProject;

/// <summary>Assets of a download, by name. They are all files in some resource folders and their subfolders.</summary>
public sealed class AssetBundle
{
    readonly Dictionary<string, string> paths = [];

    public AssetBundle(IEnumerable<string> folders)
    {
        foreach (string folder in folders)
        {
            var files = Directory.EnumerateFiles(Path.Combine(Resources.Folder, folder), "*", SearchOption.AllDirectories);
            foreach (string file in files.Order(StringComparer.Ordinal))
                paths.TryAdd(Path.GetFileNameWithoutExtension(file), Path.ChangeExtension(Path.GetRelativePath(Resources.Folder, file), null));
        }
    }

    public bool Contains(string name) => paths.ContainsKey(name);

    public string? Text(string name) => paths.TryGetValue(name, out string? path) ? Resources.Text(path) : null;

    public Texture? Texture(string name) => paths.TryGetValue(name, out string? path) ? Resources.Texture(path) : null;
}
