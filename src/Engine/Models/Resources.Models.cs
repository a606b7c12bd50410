namespace Morvane.Engine;

public static partial class Resources
{
    static readonly ResourceCache<ModelFile> models = new((_, file) => new ModelFile(file, Space.Of(Path.GetRelativePath(Folder, file))), ".glb");

    /// <summary>
    /// The model in the .glb file at this path, read once and shared by all who show it. A missing or damaged one answers
    /// null and is logged once.
    /// </summary>
    public static ModelFile? Model(string path) => models.Get(path);
}
