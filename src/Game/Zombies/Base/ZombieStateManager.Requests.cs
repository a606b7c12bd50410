using Morvane.Engine;

namespace QProject;

/// <summary>What the managers of all kinds do alike: which locks refuse a request, and what follows when its state is entered.</summary>
public abstract partial class ZombieStateManager
{
    /// <summary>While one of these is set, nobody changes posture.</summary>
    protected const AnimLock Bound = AnimLock.ChangingState | AnimLock.BeingDead | AnimLock.Disappear | AnimLock.Appear;

    /// <summary>Its latest blow has landed: whatever hits it now, the pause that follows a blow is still to come.</summary>
    public bool HasStruck;

    Routine? pauseAfterBlow;

    /// <summary>The game time at which a blow that a flinch has cut short after its moment would have been over.</summary>
    float blowEnds;

    /// <summary>Names the manager in force and writes all variables.</summary>
    protected void BeginLayer(StateManagerID manager)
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

    /// <summary>Something quiet: it waits for everything else.</summary>
    protected void Request(ZombieState state, AnimLock sets = AnimLock.None)
    {
        if (IsLock() || nextState != ZombieState.None)
            return;
        nextState = state;
        SetLock(sets);
        UpdateState();
    }

    /// <summary>A blow or throw: it takes the place of a quiet request.</summary>
    protected void RequestBlow(ZombieState state, AnimAttackType type)
    {
        if (IsLock())
            return;
        (nextState, attackType, HasStruck) = (state, type, false);
        pauseAfterBlow?.Stop();                     // its end would let the next blow begin in the middle of this one
        SetLock(AnimLock.Attacking);
        UpdateState();
    }

    /// <summary>A flinch: it breaks off blows, but no other flinch, and spares nobody the pause after a blow.</summary>
    protected void RequestHit(ZombiePart part, AnimSkill skill)
    {
        if ((!IsZombiePart(part) && skill == AnimSkill.None) || IsLock(Bound | AnimLock.BeHitting))
            return;
        (nextState, actionPart, actionSkill) = (ZombieState.BeHit, part, skill);
        if (!HasStruck)
            UnLock(AnimLock.Attacking);
        else if (currentState is ZombieState.Attack or ZombieState.Throw)
            blowEnds = Clock.Time + (animManager?.SecondsLeft ?? 0);
        SetLock(AnimLock.BeHitting);
        UpdateState();
    }

    /// <summary>The posture changes, and with it the manager.</summary>
    protected void RequestChange(StateManagerID next)
    {
        (nextState, nextStateManager) = (ZombieState.ChangeState, next);
        UnLock(AnimLock.Attacking);
        SetLock(AnimLock.ChangingState);
        UpdateState();
    }

    /// <summary>A death, or one without a part of its own for who is just entering, climbing or changing posture.</summary>
    protected void RequestDeath(ZombiePart part, AnimSkill skill, AnimStrength strength, AnimLock refusedBy, AnimDeadType fall = AnimDeadType.None)
    {
        if ((IsZombiePart(part) || skill != AnimSkill.None) && !IsLock(refusedBy))
        {
            (actionPart, actionSkill, deadType) = (part, skill, fall);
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

    protected void EnterBlow(ZombieState state)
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
            ForgetAction();
    }

    protected void EnterDeath()
    {
        Enter(ZombieState.Dead);
        ForgetAction();
        if (zombie.zombieEquipment is { hasHat: true })
            zombie.zombieEquipment.Remove(EquipType.Hat);
        DropShield();
    }

    void ForgetAction()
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

    /// <summary>The blow is over: the next one has to wait.</summary>
    protected void EndBlow() => pauseAfterBlow = zombie.StartRoutine(WaitForAttackDone());

    /// <summary>The flinch is over. One that came between a blow and its pause has only put the pause off.</summary>
    protected void EndHit()
    {
        UnLock(AnimLock.BeHitting);
        if (IsLock(AnimLock.Attacking) && pauseAfterBlow is not { IsRunning: true })
            EndBlow();
    }

    /// <summary>The legs no longer carry it: it crawls from now on.</summary>
    protected void BeginCrawling()
    {
        if (IsLock(AnimLock.BeingDead))
            return;
        UnLock(AnimLock.ChangingState);
        ChangeStateManager<ZombieCrawlStateManager>();
        zombie.SlowDown();
    }

    protected static bool IsLeg(ZombiePart part) => part is ZombiePart.LeftLegUpper or ZombiePart.LeftLegBelow
        or ZombiePart.RightLegUpper or ZombiePart.RightLegBelow;
}
