namespace QProject;

/// <summary>Assets that came with a download, by name.</summary>
public sealed class AssetBundle(IReadOnlyDictionary<string, object> assets)
{
    public bool Contains(string name) => assets.ContainsKey(name);

    public T? Load<T>(string name) where T : class => assets.GetValueOrDefault(name) as T;
}
