using Morvane.Engine;

namespace QProject;

// Loads assets that an event may use. All of them are part of the game, because no event has its own.
public static partial class BundleUtil
{
    /// <summary>Returns an object to copy; null if there is none at the path.</summary>
    public static SceneObject? LoadGameObject(string path) =>
        Resources.FindFile(path, ".yaml") == null ? null : Resources.Template(path)?.Original;

    /// <summary>Returns the material for a surface; null if there is none at the path.</summary>
    public static SkinMaterialRecord? LoadMaterial(string path) =>
        LoadTexture(path) == null ? null : Tables.configSkinMaterial.GetMaterial(path);

    /// <summary>Returns the path itself if there is a model at it, otherwise null.</summary>
    public static string? LoadMesh(string path) => Resources.FindFile(path, ".glb") == null ? null : path;

    /// <summary>Returns the path itself if there is an image file at it, otherwise null.</summary>
    public static string? LoadTexture(string path) => Resources.FindFile(path, ".jpg") == null && Resources.FindFile(path, ".png") == null ? null : path;
}
