using System.Numerics;
using Morvane.Engine;

namespace QProject;

// Staggering, for zombies that survive a shot. Light shots stop them for a moment, heavy ones push them back a step.
public abstract partial class ZombieBase
{
    /// <summary>Ragdoll force from which a gun pushes living zombies back, too.</summary>
    const float HeavyForce = 4500;

    /// <summary>
    /// Cooldowns of staggering, in seconds. In between the zombie walks on through hits, so that no gun can hold it forever.
    /// </summary>
    const float LightCooldown = 1.3f, HeavyCooldown = 2.2f, ShockWaveCooldown = 3, FlameCooldown = 5;

    /// <summary>Game times at which the cooldowns end.</summary>
    float nextLightStagger, nextHeavyStagger, nextBodyStagger;

    /// <summary>Horizontal unit vector of the push by the last heavy shot.</summary>
    protected Vector3 knockbackDirection;

    /// <summary>Seconds that this push has lasted.</summary>
    protected float knockbackSeconds;

    bool IsHitHeavily => Gun?.gunConfig is { ragdollForce: >= HeavyForce } gun && Game.player.OrNull() is { } player
        && Vector3.Distance(player.Transform.Position, Transform.Position) <= gun.ragdollDistance;

    /// <summary>Reacts to one hit of a shot. If the zombie loses a leg, it falls regardless of the cooldown.</summary>
    void Stagger(ZombiePart part, bool isHeavy, Vector3 direction)
    {
        if (stateManager is not { } manager)
            return;
        bool isDestroyed = isExplore(part), losesLeg = isDestroyed && LosesLimbs && ZombieStateManager.IsLeg(part);
        if (!losesLeg && IsStaggerOnCooldown(isHeavy ? nextHeavyStagger : nextLightStagger, part))
            return;
        manager.actionStrength = isHeavy ? AnimStrength.Strong : AnimStrength.Normal;
        manager.BeHit(part, AnimSkill.None, isDestroyed);
        if (!manager.IsLock(AnimLock.BeHitting))
            return;
        nextLightStagger = Clock.Time + (isHeavy ? HeavyCooldown : LightCooldown);
        if (isHeavy)
            nextHeavyStagger = nextLightStagger;
        if (direction == Vector3.Zero && Game.player.OrNull() is { } player)
            direction = Transform.Position - player.Transform.Position;     // homing shots have no direction
        direction.Y = 0;
        (knockbackDirection, knockbackSeconds) = (direction == Vector3.Zero ? direction : Vector3.Normalize(direction), 0);
    }

    /// <summary>
    /// Reacts to flames and shock waves, which hit the whole body. A burning zombie beats at the flames once, then walks on.
    /// </summary>
    void StaggerBody(in HitInfo hit)
    {
        if (IsStaggerOnCooldown(nextBodyStagger, ZombiePart.BodyUpper))
            return;
        if (hit.ShockWave != null)
            Stagger(GetRandomPart(), isHeavy: true, Transform.Position - hit.Point);
        else
            stateManager?.BeHit(hit.Part, hit.Skill, isExplode: false);
        if (stateManager?.IsLock(AnimLock.BeHitting) == true)
            nextBodyStagger = Clock.Time + (hit.Flame != null ? FlameCooldown : ShockWaveCooldown);
    }

    /// <summary>Whether the cooldown is still running. The zombie then only twitches.</summary>
    bool IsStaggerOnCooldown(float cooldownEnd, ZombiePart part)
    {
        if (Clock.Time >= cooldownEnd)
            return false;
        if (stateManager is { currentState: ZombieState.Move } manager && !manager.IsLock(AnimLock.BeHitting))
            animManager?.Shake(part);
        return true;
    }
}
