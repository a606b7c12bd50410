namespace QProject;

/// <summary>A step of a zombie's script.</summary>
public sealed class ConfigZombieBehaviorRecord
{
    [Blank(0), Unique] public int Id;

    /// <summary>1 stand, 2 move, 3 attack.</summary>
    [Blank(0)] public int Behavior;

    /// <summary>Destination or target: "Player", a position in <see cref="ConfigZombieTargetPos"/>, or a victim.</summary>
    public string Target;

    /// <summary>The speed of a move.</summary>
    [Blank(0)] public float Param;

    /// <summary>What follows the last step: 1 the zombie escapes, which can lose the battle; 2 it only disappears.</summary>
    [Blank(0)] public int EndAction;

    /// <summary>Numbers of the triggers that end the step, separated by ";".</summary>
    public string ChangeBehaviorTrigger;
}
