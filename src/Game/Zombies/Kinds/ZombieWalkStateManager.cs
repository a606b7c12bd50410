using Morvane.Engine;

namespace QProject;

/// <summary>The state manager of a zombie on two legs.</summary>
public sealed class ZombieWalkStateManager : ZombieStateManager
{
    /// <summary>Maximum speeds in metres per second at which it walks, and at which it walks fast.</summary>
    const float MaxWalkSpeed = 1.1f, MaxFastWalkSpeed = 2;

    protected override AnimGlobalState AnimationSet => AnimGlobalState.Walk;

    protected override bool AppearsByAnimation => true;

    public override void InitCurrentLayer()
    {
        BeHitByFire = false;
        Push("DeadType", (int)deadType);
        StartLayer(StateManagerID.Normal);
    }

    /// <summary>Picks one of three movement animations for the speed.</summary>
    public override void SetMoveSpeed(float moveSpeed)
    {
        if (animManager == null)
            return;
        var first = moveSpeed <= MaxWalkSpeed ? AnimMoveType.MoveWalk1
            : moveSpeed <= MaxFastWalkSpeed ? AnimMoveType.MoveWalkFast1
            : AnimMoveType.MoveRun1;
        moveType = first + RandomSource.Engine.Next(0, 3);
        animManager.SetFloat("Speed", moveSpeed);
        Push("MoveType", (int)moveType);
    }

    public override void Jump() => Request(ZombieState.Jump);

    public override void ClimbUp() => Request(ZombieState.ClimbUp, AnimLock.Disappear);

    public override void ClimbDown() => Request(ZombieState.ClimbDown, AnimLock.Disappear);

    public override void Throw(AnimAttackType atType) => RequestAttack(ZombieState.Throw, atType);

    public override void Buff(AnimAttackType type) => RequestAttack(ZombieState.Buff, type);

    public override void BeHit(ZombiePart beHitPart, AnimSkill beHitSkill, bool isExplode)
    {
        if (isExplode && IsLeg(beHitPart) && !IsLock(PostureLocks))
            RequestChange(StateManagerID.Crawl);
        else
            RequestHit(beHitPart, beHitSkill);
    }

    public override void Dead(ZombiePart beDeadPart, AnimSkill beHitSkill, AnimStrength beHitStrength)
    {
        var first = beDeadPart switch
        {
            ZombiePart.Head => AnimDeadType.DeadHeadType1,
            ZombiePart.BodyUpper => AnimDeadType.DeadBodyUpperType1,
            _ => AnimDeadType.None,
        };
        var deathType = first == AnimDeadType.None ? first : first + RandomSource.Engine.Next(0, 3);
        RequestDeath(beDeadPart, beHitSkill, beHitStrength, blockingLocks: PostureLocks, deathType);
    }

    public override void OnStateChanged(AnimationInfo previous, AnimationInfo current)
    {
        currentAnimationInfo = current;
        switch (current.stateName)
        {
            case "Normal.Idle":
                Enter(ZombieState.Idle);
                End(previous.stateName);
                break;
            case "Move.StepUpFenceAndJump" or "Move.JumpNow":
                Enter(ZombieState.StepUpFenceAndJump);
                Push("JumpType", (int)JumpType.None);
                break;
            case "Normal.JumpBegin": Enter(ZombieState.Jump); break;
            case "Normal.JumpEnd": Enter(ZombieState.Idle); break;
            case "Normal.Throw": EnterAttack(ZombieState.Throw); break;
            case "Normal.Buff": EnterAttack(ZombieState.Buff); break;
            case "Normal.ClimbDown": Enter(ZombieState.ClimbDown); break;
            case "Normal.ClimbUp": Enter(ZombieState.ClimbUp); break;
            case "Normal.Waiting": UnLock(AnimLock.Disappear); break;
            case "Normal.BeforeCrawl":
                Enter(ZombieState.ChangeState);
                (currentStateManager, nextStateManager) = (StateManagerID.Crawl, StateManagerID.None);
                Push("NextState", 0);
                break;
            case "Normal.CrawlIdle": StartCrawling(); break;
            case var name: Enter(name); break;
        }
    }

    /// <summary>Enters a state of which there are several, with a number in their names.</summary>
    void Enter(string name)
    {
        switch (GroupOf(name))
        {
            case "Move": Enter(ZombieState.Move); break;
            case "Attack": EnterAttack(ZombieState.Attack); break;
            case "BeHit":
                BeHitByFire |= IsBurning(name);
                EnterHit();
                break;
            case "Dead":
                deadType = AnimDeadType.None;
                Push("DeadType", 0);
                EnterDeath();
                break;
            case "Appear": EnterAppearance(); break;
        }
    }

    /// <summary>Called when it returns to idle. Releases the lock of the state that has ended.</summary>
    void End(string previous)
    {
        switch (previous)
        {
            case "Move.StepUpFenceAndJump" or "Move.JumpNow":
                (zombie as ZombieWalk)?.JumpEndTransform();
                UnLock(AnimLock.Disappear);
                currentState = ZombieState.JumpEnd;
                return;
            case "Normal.Throw" or "Normal.Buff": EndAttack(); return;
            case "Normal.ClimbUp": UnLock(AnimLock.Disappear); return;
            case "Normal.JumpEnd": UnLock(AnimLock.Jumping); return;
        }
        switch (GroupOf(previous))
        {
            case "Attack": EndAttack(); break;
            case "BeHit":
                EndHit();
                BeHitByFire &= !IsBurning(previous);
                break;
            case "Appear": UnLock(AnimLock.Appear); break;
        }
    }

    static string GroupOf(string name) => name.Split('.')[0];

    static bool IsBurning(string name) => name.StartsWith("BeHit.OnFire", StringComparison.Ordinal);
}
