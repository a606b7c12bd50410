namespace QProject;

/// <summary>A step of what a zombie does by script.</summary>
public sealed class ConfigZombieBehaviorRecord
{
    [Blank(0), Unique] public int Id;

    /// <summary>1 stand, 2 move, 3 attack.</summary>
    [Blank(0)] public int Behavior;

    /// <summary>Where to or whom: "Player", a place of <see cref="ConfigZombieTargetPos"/> or a victim.</summary>
    public string Target;

    /// <summary>The speed of a move.</summary>
    [Blank(0)] public float Param;

    /// <summary>After the last step: 1 it has escaped, 2 it is taken away.</summary>
    [Blank(0)] public int EndAction;

    /// <summary>Numbers of the triggers that end the step, separated by ";".</summary>
    public string ChangeBehaviorTrigger;
}
