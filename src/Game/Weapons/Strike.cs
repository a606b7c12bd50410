using System.Numerics;

namespace QProject;

/// <summary>
/// A hit on its way to a body. It begins with what the gun gives each of its shots; the part that is met, and what flies or bursts
/// there, add the rest.
/// </summary>
public readonly record struct Strike
{
    public int Damage { get; init; }

    public ZombiePart Part { get; init; }

    public Vector3 Point { get; init; }

    /// <summary>Where the body is driven.</summary>
    public Vector3 Direction { get; init; }

    /// <summary>The gun's skin freezes whoever survives.</summary>
    public bool Freezes { get; init; }

    /// <summary>Costs all health, whatever the damage.</summary>
    public bool IsForcedDead { get; init; }

    public bool ByFlameThrower { get; init; }

    public Volley? Volley { get; init; }

    // Of abilities, blasts and flames, which strike the whole body

    public Skill_Type Ability { get; init; }

    /// <summary>How the body reacts, and falls when it is thrown.</summary>
    public AnimSkill Skill { get; init; }

    /// <summary>Whoever dies is thrown.</summary>
    public bool IsRagdoll { get; init; }

    /// <summary>A boss does it to his own: nothing tells the player of a hit.</summary>
    public bool IsByBoss { get; init; }

    public ShockWave? ShockWave { get; init; }

    public Flame? Flame { get; init; }
}
