namespace QProject;

/// <summary>What ends a step of a script.</summary>
public sealed class ConfigBehaviorTriggerRecord
{
    [Unique] public int Id;

    /// <summary>1 after so many seconds, 2 hits taken, 6 shots heard; 3 to 5 are not counted by anyone.</summary>
    public int Condition;
    public float Param;
}
