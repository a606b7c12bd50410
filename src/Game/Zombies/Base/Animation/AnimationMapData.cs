using Morvane.Engine;

namespace QProject;

/// <summary>A clip of a set. All zombies of the set play the same one.</summary>
public sealed class AnimationMapData
{
    public int id;
    public string name;

    /// <summary>The clip; null when the file lacks it: such a state passes at once.</summary>
    public Clip? clip;
    public WrapMode wrapMode;
    public int layer;

    /// <summary>How many of the game's own events are on the clip already.</summary>
    public int eventCount;
}
