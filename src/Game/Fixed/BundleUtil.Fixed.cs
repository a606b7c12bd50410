using Morvane.Engine;

namespace QProject;

public static partial class BundleUtil
{
    static readonly PerRun<Dictionary<string, Atlas>> skinAtlases = new(() => []);
    static readonly PerRun<Dictionary<string, SkinMaterialRecord>> skinMaterials = new(() => []);

    /// <summary>Atlases of downloaded skins, by the names of the skins.</summary>
    public static Dictionary<string, Atlas> allSkinFromCDN => skinAtlases.Value;

    /// <summary>Materials of downloaded skins, by their names.</summary>
    public static Dictionary<string, SkinMaterialRecord> allMaterialSkins => skinMaterials.Value;

    /// <summary>
    /// Returns a texture; null if there is none. For events, the downloaded version
    /// takes precedence over the one in the game.
    /// </summary>
    public static Texture? LoadTexture2D(string path)
    {
        string name = path[(path.LastIndexOf('/') + 1)..];
        Texture? downloaded = null;
        if (path.StartsWith("DataEvents", StringComparison.Ordinal))
            downloaded = (IsLoadFromBundle() ? abBundles!.Texture(name) : null) ?? (IsLoadFromMonkeyEventBundle() ? multiEventBundles!.Texture(name) : null);
        return downloaded ?? Resources.Texture(path);
    }

    // Sprites are found by their names, so these methods only load the sprite sheets before a screen needs them.

    public static void LoadUIEventAtlas() => Atlas.FindContaining("EventToken")?.Prepare();

    public static void LoadUIMonkeyEventAtlas()
    {
        Atlas.FindContaining("MonkeyToken")?.Prepare();
        Atlas.FindContaining("MiniEvent1")?.Prepare();
    }

    public static void LoadGloveDefault() => Atlas.FindContaining("HandDefault")?.Prepare();
}
