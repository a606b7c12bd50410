namespace QProject;

/// <summary>An animation state of a kind of zombie.</summary>
[RecordLayout(HasComments = true)]
public sealed class StateDataRecord
{
    /// <summary>From 0 without a gap.</summary>
    [Unique] public int id;
    public string name;

    /// <summary>The clip that plays, by <see cref="AnimationDataRecord.id"/>.</summary>
    public int animID;

    /// <summary>
    /// The meaning of the state for the game, such as BeHit or Idle. "Move|1.2" adds a speed, "Attack|0.4|0.6" the
    /// fractions of the clip at which attacks hit.
    /// </summary>
    public string type;
}
