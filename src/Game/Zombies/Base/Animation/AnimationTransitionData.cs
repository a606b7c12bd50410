namespace QProject;

/// <summary>A transition from one state, or from any state, to another.</summary>
public sealed class AnimationTransitionData
{
    public int id, sourceStateID, destStateID;
    public string condition;
    public AnimPlayMode playMode;

    /// <summary>Seconds of the cross-fade to the new clip.</summary>
    public float fadeLength;
}
