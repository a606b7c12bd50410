using Morvane.Engine;

namespace QProject;

// What all state managers share: which locks reject a request, and what happens when its state is entered.
public abstract partial class ZombieStateManager
{
    /// <summary>Locks that prevent a change of posture.</summary>
    protected const AnimLock PostureLocks = AnimLock.ChangingState | AnimLock.BeingDead | AnimLock.Disappear | AnimLock.Appear;

    /// <summary>Whether the last attack has landed. Its cooldown then applies even if a hit interrupts the attack.</summary>
    public bool HasAttackLanded;

    Routine? attackCooldown;

    /// <summary>Game time at which an attack would have ended that a hit reaction interrupted after its impact.</summary>
    float attackEndTime;

    /// <summary>Sets the current state manager, and writes all animation variables.</summary>
    protected void StartLayer(StateManagerID manager)
    {
        (currentStateManager, nextStateManager) = (manager, StateManagerID.None);
        if (animManager != null)
        {
            Push("CurrentStatus", (int)currentState);
            PushActionVariables();
            Push("CurrentState", (int)currentStateManager);
            Push("NextState", (int)nextStateManager);
            Push("AppearType", (int)appearType);
            Push("MoveType", (int)moveType);
        }
        SetMoveSpeed(zombie.moveSpeed);
    }

    /// <summary>Requests a low-priority state. It is rejected while anything else is going on or requested.</summary>
    protected void Request(ZombieState state, AnimLock locks = AnimLock.None)
    {
        if (IsLock() || nextState != ZombieState.None)
            return;
        nextState = state;
        SetLock(locks);
        UpdateState();
    }

    /// <summary>Requests an attack or throw. It replaces a low-priority request.</summary>
    protected void RequestAttack(ZombieState state, AnimAttackType type)
    {
        if (IsLock())
            return;
        (nextState, attackType, HasAttackLanded) = (state, type, false);
        attackCooldown?.Stop();                     // its end would allow the next attack during this one
        SetLock(AnimLock.Attacking);
        UpdateState();
    }

    /// <summary>
    /// Requests a hit reaction. It interrupts attacks but no other hit reaction. The cooldown of
    /// an attack that has landed still applies.
    /// </summary>
    protected void RequestHit(ZombiePart part, AnimSkill skill)
    {
        if ((!IsZombiePart(part) && skill == AnimSkill.None) || IsLock(PostureLocks | AnimLock.BeHitting))
            return;
        (nextState, actionPart, actionSkill) = (ZombieState.BeHit, part, skill);
        if (!HasAttackLanded)
            UnLock(AnimLock.Attacking);
        else if (currentState is ZombieState.Attack or ZombieState.Throw)
            attackEndTime = Clock.Time + (animManager?.SecondsLeft ?? 0);
        SetLock(AnimLock.BeHitting);
        UpdateState();
    }

    /// <summary>Requests a change of posture, and of the state manager with it.</summary>
    protected void RequestChange(StateManagerID next)
    {
        (nextState, nextStateManager) = (ZombieState.ChangeState, next);
        UnLock(AnimLock.Attacking);
        SetLock(AnimLock.ChangingState);
        UpdateState();
    }

    /// <summary>
    /// Requests a death. A zombie that is entering, climbing or changing posture gets
    /// one that does not depend on the part hit.
    /// </summary>
    protected void RequestDeath(ZombiePart part, AnimSkill skill, AnimStrength strength, AnimLock blockingLocks, AnimDeadType deathType = AnimDeadType.None)
    {
        if ((IsZombiePart(part) || skill != AnimSkill.None) && !IsLock(blockingLocks))
        {
            (actionPart, actionSkill, deadType) = (part, skill, deathType);
            UnLock(AnimLock.Attacking | AnimLock.BeHitting);
        }
        else if (IsLock(AnimLock.ChangingState | AnimLock.Disappear | AnimLock.Appear))
        {
            (actionPart, actionSkill, deadType) = (ZombiePart.None, AnimSkill.SpecState, AnimDeadType.None);
            UnLock(AnimLock.ChangingState | AnimLock.Disappear | AnimLock.Appear);
        }
        else
            return;
        (nextState, actionStrength) = (ZombieState.Dead, strength);
        SetLock(AnimLock.BeingDead);
        UpdateState();
    }

    protected void Enter(ZombieState state) => (prevState, currentState) = (currentState, state);

    protected void EnterAttack(ZombieState state)
    {
        Enter(state);
        Push("AttackType", 0);
    }

    protected void EnterAppearance()
    {
        Enter(ZombieState.Appear);
        appearType = AnimAppearType.None;
        Push("AppearType", 0);
    }

    protected void EnterHit()
    {
        Enter(ZombieState.BeHit);
        actionSkill = AnimSkill.None;
        if (!IsLock(AnimLock.BeingDead))
            ClearAction();
    }

    protected void EnterDeath()
    {
        Enter(ZombieState.Dead);
        ClearAction();
        if (zombie.zombieEquipment is { hasHat: true })
            zombie.zombieEquipment.Remove(EquipType.Hat);
        DropShield();
    }

    void ClearAction()
    {
        (actionPart, actionSkill) = (ZombiePart.None, AnimSkill.None);
        Push("ActionPart", 0);
        Push("ActionSkill", 0);
    }

    protected void DropShield()
    {
        if (zombie.zombieEquipment is { hasShield: true })
            zombie.zombieEquipment.Remove(EquipType.Shield);
    }

    /// <summary>Called when an attack has ended. Starts the cooldown of the next one.</summary>
    protected void EndAttack() => attackCooldown = zombie.StartRoutine(WaitForAttackDone());

    /// <summary>
    /// Called when a hit reaction has ended. If it came between an attack and its cooldown, the cooldown starts now.
    /// </summary>
    protected void EndHit()
    {
        UnLock(AnimLock.BeHitting);
        if (IsLock(AnimLock.Attacking) && attackCooldown is not { IsRunning: true })
            EndAttack();
    }

    /// <summary>Makes the zombie crawl after its legs have given way.</summary>
    protected void StartCrawling()
    {
        if (IsLock(AnimLock.BeingDead))
            return;
        UnLock(AnimLock.ChangingState);
        ChangeStateManager<ZombieCrawlStateManager>();
        zombie.SlowDown();
    }

    internal static bool IsLeg(ZombiePart part) => part is ZombiePart.LeftLegUpper or ZombiePart.LeftLegBelow
        or ZombiePart.RightLegUpper or ZombiePart.RightLegBelow;
}
