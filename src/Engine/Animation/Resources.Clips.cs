namespace Morvane.Engine;

public static partial class Resources
{
    /// <summary>
    /// Returns the clip at a path such as Zombies/Animation/Walk/Normal.Idle. It is in the model file
    /// with the folder's name, or else in one of the files in that folder. All callers share it. A
    /// missing one returns null and is logged once.
    /// </summary>
    public static Clip? Clip(string path)
    {
        path = NormalizeSlashes(path);
        path = aliases.Value.GetValueOrDefault(path, path);
        int slash = path.LastIndexOf('/');
        string parent = path[..Math.Max(0, slash)], name = path[(slash + 1)..];
        string folder = Path.Combine(Folder, parent);
        if (FindFile(parent, ".glb") != null)
        {
            if (Model(parent)?.Clips.Find(name) is { } clip)
                return clip;
        }
        else if (Directory.Exists(folder))
        {
            foreach (string file in Directory.EnumerateFiles(folder, "*.glb").Order(StringComparer.Ordinal))
                if (Model($"{parent}/{Path.GetFileNameWithoutExtension(file)}")?.Clips.Find(name) is { } clip)
                    return clip;
        }
        Log.ErrorOnce($"There is no clip {name} in {parent}");
        return null;
    }
}
