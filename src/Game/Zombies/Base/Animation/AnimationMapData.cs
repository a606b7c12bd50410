using Morvane.Engine;

namespace QProject;

/// <summary>A clip of a set. All zombies of the set play the same one.</summary>
public sealed class AnimationMapData
{
    public int id;
    public string name;

    /// <summary>The clip; null if the file does not contain it. Its state then ends at once.</summary>
    public Clip? clip;
    public WrapMode wrapMode;
    public int layer;

    /// <summary>Number of events that the game has added to the clip.</summary>
    public int eventCount;
}
