using Morvane.Engine;

namespace QProject;

/// <summary>One clip of a gun, with how it is played.</summary>
public sealed class GunAnimData
{
    /// <summary>The clip's name, that of its <see cref="GunAnimIdx"/>.</summary>
    public string name = "";

    /// <summary>The gun's own copy; null when there is no such clip.</summary>
    public Clip? clip;
    public WrapMode wrapMode;
    public int layer;

    /// <summary>Number of events that the game has added.</summary>
    public int eventCount;
}
