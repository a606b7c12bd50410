using System.Numerics;

namespace QProject;

/// <summary>
/// A hit on a body. It starts with what all shots of the gun share; the part that was hit, and
/// the projectile or explosion, add the rest.
/// </summary>
public readonly record struct HitInfo
{
    /// <summary>Damage that kills any zombie.</summary>
    internal const int DeadlyDamage = 10_000_000;

    public int Damage { get; init; }

    public ZombiePart Part { get; init; }

    public Vector3 Point { get; init; }

    /// <summary>The direction in which the body is pushed.</summary>
    public Vector3 Direction { get; init; }

    /// <summary>Whether the hit freezes a zombie that survives it.</summary>
    public bool Freezes { get; init; }

    /// <summary>Kills, whatever the damage.</summary>
    public bool IsForcedDead { get; init; }

    public bool ByFlameThrower { get; init; }

    public Volley? Volley { get; init; }

    // For abilities, explosions and flames, which hit the whole body

    public Skill_Type Ability { get; init; }

    /// <summary>Selects the animation of the hit, and of the death if the body is thrown.</summary>
    public AnimSkill Skill { get; init; }

    /// <summary>Whether a body that dies of it is thrown as a ragdoll.</summary>
    public bool IsRagdoll { get; init; }

    /// <summary>Whether a boss has hit its own zombies. The player gets no hit marker for that.</summary>
    public bool IsByBoss { get; init; }

    public ShockWave? ShockWave { get; init; }

    public Flame? Flame { get; init; }
}
