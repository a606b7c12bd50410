namespace QProject;

/// <summary>An animation clip of a kind of zombie.</summary>
[RecordLayout(HasComments = true)]
public sealed class AnimationDataRecord
{
    [Unique] public int id;

    /// <summary>The name that the animation states use.</summary>
    [Unique] public string name;

    /// <summary>Path of the clip, relative to Zombies/Animation/.</summary>
    public string fileName;

    /// <summary>Loop or Once.</summary>
    public string wrapMode;
    public int layer;
}
