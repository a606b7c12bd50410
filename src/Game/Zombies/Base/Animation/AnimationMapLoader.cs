using Morvane.Engine;

namespace QProject;

/// <summary>The clips of a set, in the order of their ids.</summary>
public sealed partial class AnimationMapLoader(int globalSateIdx)
{
    public List<AnimationMapData> animData = [];

    public int count => animData.Count;

    public void LoadAllAnimationInFile(string path)
    {
        if (path == AnimConst.NoFile)
            return;
        var rows = AnimationLoader.ReadTable<AnimationData, AnimationDataRecord>(path);
        if (rows.Count == 0)
            return;
        animData.Clear();
        foreach (var row in rows)
            animData.Add(CreateEntry(row));
    }

    static AnimationMapData CreateEntry(AnimationDataRecord row)
    {
        var data = new AnimationMapData
        {
            id = row.id,
            name = row.name,
            layer = row.layer,
            wrapMode = row.wrapMode switch { "Loop" => WrapMode.Loop, "Once" => WrapMode.Once, _ => WrapMode.Default },
        };
        data.clip = LoadAnim("Zombies/Animation/" + row.fileName, row.name);
        if (data.clip != null)
            data.clip.Wrap = data.wrapMode;
        return data;
    }

    /// <summary>The set's own copy of a clip, to which it can add events.</summary>
    public static Clip? LoadAnim(string resourcePath, string name) => Resources.Clip(resourcePath)?.Copy(name);

    public void UnLoad() => animData.Clear();
}
