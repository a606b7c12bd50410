namespace QProject;

/// <summary>A condition that ends a step of a zombie's script.</summary>
public sealed class ConfigBehaviorTriggerRecord
{
    [Unique] public int Id;

    /// <summary>
    /// A <see cref="TriggerBehavior"/>: 1 after a number of seconds, 2 of hits taken, 6 of
    /// shots heard. 3 to 5 are not implemented.
    /// </summary>
    public int Condition;
    public float Param;
}
