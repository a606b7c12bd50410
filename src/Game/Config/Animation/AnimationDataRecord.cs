namespace QProject;

/// <summary>A clip of a kind of zombie.</summary>
[RecordLayout(HasComments = true)]
public sealed class AnimationDataRecord
{
    [Unique] public int id;

    /// <summary>The name by which the states know it.</summary>
    [Unique] public string name;

    /// <summary>The clip, below Zombies/Animation/.</summary>
    public string fileName;

    /// <summary>Loop or Once.</summary>
    public string wrapMode;
    public int layer;
}
