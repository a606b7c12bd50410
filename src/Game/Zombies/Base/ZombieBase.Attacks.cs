using System.Numerics;
using Morvane.Engine;

namespace QProject;

// Decides which attacks hit, for all kinds. Clip events report the moment of impact. The attack counts if the attacker is
// alive, still performing it, and in reach of its target. An object that has already been thrown hits in any case.
public abstract partial class ZombieBase
{
    /// <summary>Extra reach in metres: a target that moves away by less than this during an attack is still hit.</summary>
    const float ExtraReach = 0.5f;

    /// <summary>The obstacle in its way, which it attacks instead of the player.</summary>
    [Runtime] public ObstacleBase? curObs;

    /// <summary>Metres left until it can hit the player; negative when it is in reach.</summary>
    protected virtual float DistanceToAttackRange =>
        Vector3.Distance(Transform.Position, TargetPositionZombie.instance.Transform.Position) - TargetPositionZombie.instance.radius;

    /// <summary>
    /// Called at the moment of an attack's impact. Returns false if a hit or its own death has interrupted the attack.
    /// </summary>
    bool RegisterImpact()
    {
        if (isDeadAlready || stateManager is not { currentState: ZombieState.Attack or ZombieState.Throw or ZombieState.PowHit } manager
            || manager.IsLock(AnimLock.BeHitting | AnimLock.ChangingState))
            return false;
        manager.HasAttackLanded = true;
        return true;
    }

    /// <summary>Clip event: the impact of an attack.</summary>
    [Message]
    public void AttackDone()
    {
        if (RegisterImpact())
            LandAttack();
    }

    /// <summary>Clip event: the release of a thrown object.</summary>
    [Message]
    public void ThrowDone()
    {
        if (RegisterImpact())
            ReleaseThrownObject();
    }

    /// <summary>Clip event: the impact of a charged attack.</summary>
    [Message]
    public void PowHitDone()
    {
        if (RegisterImpact())
            LandChargedAttack();
    }

    protected virtual void LandAttack()
    {
        if (curObs != null)
        {
            if (curObs.State == ObstacleBase.ObstacleState.Normal)
                curObs.AttackByZombie(damage);
            else
                curObs = null;
        }
        else if (curBehavior == ZombieBehavior.Attack && curVictim != null)
        {
            if (IsInReach(curVictim))
                curVictim.DecreaseHP(damage);
        }
        else
            HitPlayer(damage);
    }

    protected virtual void ReleaseThrownObject() { }

    protected virtual void LandChargedAttack() { }

    /// <summary>Whether a victim is in reach. A hit may have pushed the zombie away; it then returns first.</summary>
    protected bool IsInReach(Victim victim) => ((Transform.Position - victim.Pos) with { Y = 0 }).Length() < victim.Radius + ExtraReach;

    protected void HitPlayer(int attackDamage)
    {
        if (DistanceToAttackRange < ExtraReach)
            Game.player.OrNull()?.BeHit(attackDamage, ZombieModel.None, this);
    }
}
