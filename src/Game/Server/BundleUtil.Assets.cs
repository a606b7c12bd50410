using Morvane.Engine;

namespace QProject;

// Things that events may bring with them. No event has assets of its own here: all come from what the game ships.
public static partial class BundleUtil
{
    /// <summary>An object to be copied; null when there is none at the path.</summary>
    public static SceneObject? LoadGameObject(string path) =>
        Resources.FindFile(path, ".yaml") == null ? null : Resources.Template(path)?.Original;

    /// <summary>The look of a surface; null when there is none at the path.</summary>
    public static SkinMaterialRecord? LoadMaterial(string path) =>
        LoadTexture(path) == null ? null : Tables.configSkinMaterial.GetMaterial(path);

    /// <summary>The path itself, if there is a model.</summary>
    public static string? LoadMesh(string path) => Resources.FindFile(path, ".glb") == null ? null : path;

    /// <summary>The path itself, if there is a picture.</summary>
    public static string? LoadTexture(string path) => Resources.FindFile(path, ".jpg") == null && Resources.FindFile(path, ".png") == null ? null : path;
}
