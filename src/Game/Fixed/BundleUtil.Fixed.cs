using Morvane.Engine;

namespace QProject;

public static partial class BundleUtil
{
    static readonly PerRun<Dictionary<string, Atlas>> skinAtlases = new(() => []);
    static readonly PerRun<Dictionary<string, SkinMaterialRecord>> skinMaterials = new(() => []);

    /// <summary>The pictures of downloaded skins, by their names.</summary>
    public static Dictionary<string, Atlas> allSkinFromCDN => skinAtlases.Value;

    /// <summary>How downloaded skins look on their guns, by the names of the materials.</summary>
    public static Dictionary<string, SkinMaterialRecord> allMaterialSkins => skinMaterials.Value;

    /// <summary>A picture of an event comes with its download, if that has one, and else with the game; null when there is none.</summary>
    public static Picture? LoadTexture2D(string path)
    {
        string name = path[(path.LastIndexOf('/') + 1)..];
        Picture? downloaded = null;
        if (path.StartsWith("DataEvents", StringComparison.Ordinal))
            downloaded = (IsLoadFromBundle() ? abBundles!.Picture(name) : null) ?? (IsLoadFromMonkeyEventBundle() ? multiEventBundles!.Picture(name) : null);
        return downloaded ?? Resources.Picture(path);
    }

    // Sprites are found by their names alone. What is left to do is to read their sheets before a screen wants them.

    public static void LoadUIEventAtlas() => Atlas.With("EventToken")?.Prepare();

    public static void LoadUIMonkeyEventAtlas()
    {
        Atlas.With("MonkeyToken")?.Prepare();
        Atlas.With("MiniEvent1")?.Prepare();
    }

    public static void LoadGloveDefault() => Atlas.With("HandDefault")?.Prepare();
}
