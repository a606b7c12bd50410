namespace Morvane.Engine;

public static partial class Resources
{
    static readonly ResourceCache<ModelFile> models = new((_, file) => new ModelFile(file, CoordinateSystem.Of(Path.GetRelativePath(Folder, file))), ".glb");

    /// <summary>
    /// Returns the model in the .glb file at this path. It is read once and shared by all callers. A missing or
    /// damaged one returns null and is logged once.
    /// </summary>
    public static ModelFile? Model(string path) => models.Get(path);
}
