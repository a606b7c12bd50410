using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>What a shot does to a body that survives it: a light one stops it for a moment, a heavy one throws it back a step.</summary>
public abstract partial class ZombieBase
{
    /// <summary>Guns that throw the dead with so much force throw the living, too.</summary>
    const float HeavyForce = 4500;

    /// <summary>Seconds from one stagger to the next. Between them it walks on through the hits: no gun holds anybody for ever.</summary>
    const float LightPause = 1.3f, HeavyPause = 2.2f, WavePause = 3, FlamePause = 5;

    /// <summary>The game times from which it can be stopped again.</summary>
    float lightAgain, heavyAgain, wholeAgain;

    /// <summary>Where the latest heavy shot throws it, level and of length 1; and for how many seconds it has been flying.</summary>
    protected Vector3 thrownTo;
    protected float thrownFor;

    bool IsHitHeavily => Gun?.gunConfig is { ragdollForce: >= HeavyForce } gun && Game.player.OrNull() is { } player
        && Vector3.Distance(player.Transform.Position, Transform.Position) <= gun.ragdollDistance;

    /// <summary>One hit of a shot. Whoever loses a leg by it falls in any case.</summary>
    void Stagger(ZombiePart part, bool isHeavy, Vector3 along)
    {
        if (stateManager is not { } manager)
            return;
        bool isDestroyed = isExplore(part), losesLeg = isDestroyed && LosesLimbs && part is >= ZombiePart.LeftLegUpper and <= ZombiePart.RightLegBelow;
        if (!losesLeg && WalksOn(isHeavy ? heavyAgain : lightAgain, part))
            return;
        manager.actionStrength = isHeavy ? AnimStrength.Strong : AnimStrength.Normal;
        manager.BeHit(part, AnimSkill.None, isDestroyed);
        if (!manager.IsLock(AnimLock.BeHitting))
            return;
        lightAgain = Clock.Time + (isHeavy ? HeavyPause : LightPause);
        if (isHeavy)
            heavyAgain = lightAgain;
        if (along == Vector3.Zero && Game.player.OrNull() is { } player)
            along = Transform.Position - player.Transform.Position;     // bullets that find their targets come from nowhere
        along.Y = 0;
        (thrownTo, thrownFor) = (along == Vector3.Zero ? along : Vector3.Normalize(along), 0);
    }

    /// <summary>A gun's flames and waves take hold of the whole body. Whoever burns beats at the flames once, and then comes on in them.</summary>
    void StaggerWhole(in Strike strike)
    {
        if (WalksOn(wholeAgain, ZombiePart.BodyUpper))
            return;
        if (strike.ShockWave != null)
            Stagger(AnyPart(), isHeavy: true, Transform.Position - strike.Point);
        else
            stateManager?.BeHit(strike.Part, strike.Skill, false);
        if (stateManager?.IsLock(AnimLock.BeHitting) == true)
            wholeAgain = Clock.Time + (strike.Flame != null ? FlamePause : WavePause);
    }

    /// <summary>It is too early to stop it again: it only twitches.</summary>
    bool WalksOn(float again, ZombiePart part)
    {
        if (Clock.Time >= again)
            return false;
        if (stateManager is { currentState: ZombieState.Move } manager && !manager.IsLock(AnimLock.BeHitting))
            animManager?.Shake(part);
        return true;
    }
}
