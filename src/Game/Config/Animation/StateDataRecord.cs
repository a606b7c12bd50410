namespace QProject;

/// <summary>A state of a kind of zombie.</summary>
[RecordLayout(HasComments = true)]
public sealed class StateDataRecord
{
    /// <summary>From 0 without a gap.</summary>
    [Unique] public int id;
    public string name;

    /// <summary>The clip that plays, by <see cref="AnimationDataRecord.id"/>.</summary>
    public int animID;

    /// <summary>
    /// What the state means to the game, such as BeHit or Idle. "Move|1.2" adds a speed, "Attack|0.4|0.6" the parts of the clip
    /// at which blows land.
    /// </summary>
    public string type;
}
