using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>
/// Which blows count. Clips tell of their moments; here alone it is decided, for every kind, whether the attacker lives, is still in
/// that blow, and reaches whom he strikes. What he has thrown before arrives all the same.
/// </summary>
public abstract partial class ZombieBase
{
    /// <summary>Whoever gives way by no more than this during a blow is struck all the same.</summary>
    const float Lunge = 0.5f;

    /// <summary>What holds it up, and is struck in place of the player.</summary>
    [Runtime] public ObstacleBase? curObs;

    /// <summary>Metres that it has to go on until it can strike the player: below 0 it stands before him.</summary>
    protected virtual float WayToPlayer => Vector3.Distance(Transform.Position, TargetPositionZombie.instance.Transform.Position) - TargetPositionZombie.instance.radius;

    /// <summary>A blow comes to its moment; false when a hit or its death has cut it short.</summary>
    bool Lands()
    {
        if (isDeadAlready || stateManager is not { currentState: ZombieState.Attack or ZombieState.Throw or ZombieState.PowHit } manager
            || manager.IsLock(AnimLock.BeHitting | AnimLock.ChangingState))
            return false;
        manager.HasStruck = true;
        return true;
    }

    /// <summary>The moment of a blow.</summary>
    [Message]
    public void AttackDone()
    {
        if (Lands())
            LandBlow();
    }

    /// <summary>The moment at which it lets go of what it throws.</summary>
    [Message]
    public void ThrowDone()
    {
        if (Lands())
            LetGo();
    }

    /// <summary>The moment of a great blow, for which it has gathered strength.</summary>
    [Message]
    public void PowHitDone()
    {
        if (Lands())
            LandGreatBlow();
    }

    protected virtual void LandBlow()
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
            if (Reaches(curVictim))
                curVictim.DecreaseHP(damage);
        }
        else
            StrikePlayer(damage);
    }

    protected virtual void LetGo() { }

    protected virtual void LandGreatBlow() { }

    /// <summary>A hit may have thrown it out of reach: then it comes back first.</summary>
    protected bool Reaches(Victim victim) => ((Transform.Position - victim.Pos) with { Y = 0 }).Length() < victim.Radius + Lunge;

    protected void StrikePlayer(int force)
    {
        if (WayToPlayer < Lunge)
            Game.player.OrNull()?.BeHit(force, ZombieModel.None, this);
    }
}
