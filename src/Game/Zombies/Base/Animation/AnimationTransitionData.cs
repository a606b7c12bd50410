namespace QProject;

/// <summary>A way from one state, or any, to another.</summary>
public sealed class AnimationTransitionData
{
    public int id, sourceStateID, destStateID;
    public string condition;
    public AnimPlayMode playMode;

    /// <summary>Seconds in which the new clip takes over.</summary>
    public float fadeLength;
}
