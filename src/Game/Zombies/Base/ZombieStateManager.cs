using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>
/// Translates what a zombie's code requests into animation variables, and animation states back into the zombie's
/// state. Each kind has its own manager. Locks block the next action until the current one allows it. Rejected
/// requests are ignored silently; callers try again.
/// </summary>
public abstract partial class ZombieStateManager
{
    public ZombieBase zombie;
    public AnimationManager? animManager;

    /// <summary>Whether the hit reaction is caused by burning.</summary>
    public bool BeHitByFire;
    public StateManagerID currentStateManager, nextStateManager;
    public ZombieState prevState, currentState;

    /// <summary>The requested state that has not been passed to the animation yet.</summary>
    public ZombieState nextState;
    public AnimAttackType attackType;
    public AnimAppearType appearType;
    public AnimMoveType moveType;
    public AnimDeadType deadType;
    public AnimationInfo currentAnimationInfo;

    /// <summary>Bits of <see cref="AnimLock"/>.</summary>
    public int curLock;

    // The last hit or death
    public ZombiePart actionPart;
    public AnimSkill actionSkill;
    public AnimStrength actionStrength;

    /// <summary>Whether it plays a hit reaction that pushes it back.</summary>
    public bool IsPushedBack => currentAnimationInfo.stateName?.StartsWith("BeHit.Thrown", StringComparison.Ordinal) == true;

    /// <summary>The animation tables of this manager.</summary>
    protected abstract AnimGlobalState AnimationSet { get; }

    /// <summary>Whether the animation is reset for each spawn.</summary>
    protected virtual bool ResetsAnimation => true;

    /// <summary>Whether the animation reports the end of the entrance. Until then the zombie does nothing else.</summary>
    protected virtual bool AppearsByAnimation => false;

    /// <summary>Whether flames throw the body, too, not only explosions.</summary>
    public virtual bool IsThrownByAnySkill => false;

    /// <summary>Returns the next attack, for kinds whose attacks do not depend on the arms that they have left.</summary>
    public virtual AnimAttackType ChooseAttackType() => AnimAttackType.LeftHandDown;

    /// <summary>Sets the current state manager, and writes all animation variables once.</summary>
    public abstract void InitCurrentLayer();

    public abstract void OnStateChanged(AnimationInfo previous, AnimationInfo current);

    public virtual void SetMoveSpeed(float moveSpeed) => animManager?.SetFloat("Speed", moveSpeed);

    public void Idle() => Request(ZombieState.Idle);

    public void Move() => Request(ZombieState.Move);

    public void Attack(AnimAttackType atType) => RequestAttack(ZombieState.Attack, atType);

    /// <param name="isExplode">Whether the part is destroyed.</param>
    public virtual void BeHit(ZombiePart beHitPart, AnimSkill beHitSkill, bool isExplode) => RequestHit(beHitPart, beHitSkill);

    public virtual void Dead(ZombiePart beDeadPart, AnimSkill beHitSkill, AnimStrength beHitStrength) =>
        RequestDeath(beDeadPart, beHitSkill, beHitStrength, blockingLocks: PostureLocks & ~AnimLock.ChangingState);

    // What only some kinds can do. Increase prepares the troll's charged attack, PowHit lands it, and PowFail interrupts it.
    public virtual void Throw(AnimAttackType atType) { }
    public virtual void Buff(AnimAttackType type) { }
    public virtual void Howl() { }
    public virtual void WaitingToAttack() { }
    public virtual void HowlBack() { }
    public virtual void Run() { }
    public virtual void Increase() { }
    public virtual void PowHit() { }
    public virtual void MoveBack() { }
    public virtual void ResetRoute() { }
    public virtual void PowFail() { }
    public virtual void Jump() { }
    public virtual void ClimbUp() { }
    public virtual void ClimbDown() { }

    public void Appear(AnimAppearType apType)
    {
        animManager?.InitAppearState(apType);
        if (!AppearsByAnimation || apType == AnimAppearType.None)
            return;
        currentState = ZombieState.Appear;
        SetLock(AnimLock.Appear);
    }

    public virtual void ChangeStateManager<T>() where T : ZombieStateManager, new() => zombie.ChangeStateManager<T>();

    /// <summary>Takes control of a zombie, with a new animation manager.</summary>
    public void SetHandler(ZombieBase zombie)
    {
        this.zombie = zombie;
        zombie.animManager?.Deactive();
        zombie.animManager = new AnimationManager((int)AnimationSet, zombie.SceneObject);
        zombie.animManager.OnStateChanged += OnStateChanged;
        Begin();
    }

    /// <summary>Continues with the same zombie in its next spawn.</summary>
    public void ReuseHandler(ZombieBase zombie)
    {
        this.zombie = zombie;
        if (ResetsAnimation)
            zombie.animManager?.Reset((int)AnimationSet, zombie.SceneObject);
        Begin();
    }

    void Begin()
    {
        animManager = zombie.animManager;
        curLock = 0;
        (prevState, currentState, nextState) = (ZombieState.None, ZombieState.Idle, ZombieState.None);
        (actionSkill, actionStrength) = (AnimSkill.None, AnimStrength.Normal);
        (appearType, attackType, deadType) = (AnimAppearType.None, AnimAttackType.None, AnimDeadType.None);
        moveType = (AnimMoveType)RandomSource.Engine.Next((int)AnimMoveType.MoveWalk1, (int)AnimMoveType.MoveRunAttack);
        InitCurrentLayer();
    }

    public void Deactive()
    {
        zombie.animManager?.Deactive();
        zombie.animManager = animManager = null;
    }

    public void SetAnimationSpeed(float speedFactor) => animManager?.SetAnimationSpeed(speedFactor);

    /// <summary>Passes the requested state on to the animation.</summary>
    public virtual void UpdateState()
    {
        if (IsLock(AnimLock.BeingDead) && nextState != ZombieState.Dead)
            nextState = ZombieState.None;           // a dying zombie does nothing else
        switch (nextState)
        {
            case ZombieState.None:
                return;
            case ZombieState.Attack or ZombieState.Throw or ZombieState.Buff:
                PushStatus();
                Push("AttackType", (int)attackType);
                break;
            case ZombieState.BeHit:
                if (currentState is not (ZombieState.StepUpFenceAndJump or ZombieState.JumpEnd))
                    PushAction();
                break;
            case ZombieState.Dead:
                PushAction();
                Push("DeadType", (int)deadType);
                break;
            case ZombieState.ChangeState:
                PushStatus();
                Push("NextState", (int)nextStateManager);
                break;
            case ZombieState.Appear:
                PushStatus();
                Push("AppearType", (int)appearType);
                break;
            case < ZombieState.Stand:               // the later states are never requested, but set directly
                PushStatus();
                break;
        }
        nextState = ZombieState.None;
    }

    void PushStatus() => Push("CurrentStatus", (int)nextState);

    void PushAction()
    {
        PushStatus();
        PushActionVariables();
    }

    protected void PushActionVariables()
    {
        Push("ActionPart", GetPartNum(actionPart));
        Push("ActionSkill", (int)actionSkill);
        animManager?.SetFloat("ActionStrength", (float)actionStrength);
    }

    protected void Push(string variable, int value) => animManager?.SetInteger(variable, value);

    /// <summary>Runs on the zombie after an attack, and delays the next one.</summary>
    public IEnumerator<Wait> WaitForAttackDone()
    {
        yield return Wait.Seconds(zombie.attackSpeed / 1000f + MathF.Max(0, attackEndTime - Clock.Time));
        UnLock(AnimLock.Attacking);
    }

    public void SetLock(AnimLock locks) => curLock |= (int)locks;

    public void UnLock(AnimLock locks) => curLock &= ~(int)locks & (int)AnimLock.All;

    public void UnLockAll() => curLock = 0;

    public bool IsLock() => curLock != 0;

    /// <summary>Whether any of these locks is set.</summary>
    public bool IsLock(AnimLock locks) => (curLock & (int)locks) != 0;

    /// <summary>Whether the flags contain anything besides a shield.</summary>
    public static bool IsZombiePart(ZombiePart flags) => (flags & ~ZombiePart.Shield) != 0;

    /// <summary>Returns the number of a part in the animation tables: the highest one of several, 0 for none.</summary>
    public static int GetPartNum(ZombiePart flags) => flags <= 0 ? 0 : BitOperations.Log2((uint)flags) + 1;
}
