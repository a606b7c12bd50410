using System.Numerics;
using Morvane.Engine;

namespace QProject;

// The movement of the butcher. Its destinations have numbers: those of the stalls from which it throws, 5 for the player,
// and from 10 on the points on the way through the middle.
public partial class ZombieBossButcher
{
    const int PlayerTarget = ButcherPositionManager.PlayerPositionIndex, CenterStall = 2;
    const int LeftCheckPoint = 10, CenterCheckPoint = 11, RightCheckPoint = 12;

    /// <summary>Distance to the player in metres below which it steps back before it runs again.</summary>
    const float SAFE_DISTANCE = 17;

    /// <summary>Distances to a stall in metres at which it has arrived, and at which it slows down.</summary>
    const float ArrivalDistance = 0.1f, SlowDownDistance = 1;

    /// <summary>Maximum degrees that it may look past its destination, and how fast it turns, as a rate per second.</summary>
    const float MaxAngleError = 2.5f, TurnRate = 2.5f;

    /// <summary>Number of times that its armour breaks before it charges.</summary>
    const int BreaksUntilCharge = 2;

    /// <summary>Maximum distance in metres from the floor of the arena to which it can be pushed.</summary>
    const float MaxOffFloor = 0.5f;

    /// <summary>Maximum seconds without a break in which shots cannot hurt it. After that it charges.</summary>
    const float MaxInvulnerableSeconds = 20;

    [Runtime] public int CurTargetIndex = -1;

    /// <summary>Number of times that its armour has broken since the last charge.</summary>
    int damageCount;
    float invulnerableSeconds;

    /// <summary>Whether it has not yet started towards its first destination after its entrance.</summary>
    bool firstChooseTarget = true;

    /// <summary>Whether it is on its way through the middle to the player.</summary>
    bool forceMid;

    float DistanceToPlayer => Vector3.Distance(Transform.Position, Target.Transform.Position);

    bool isNeedMoveBack() => DistanceToPlayer < SAFE_DISTANCE;

    /// <summary>The direction from the player to the stall in the middle.</summary>
    static Vector3 AwayFromPlayer => Vector3.Normalize((Arena.GunAttackPos[CenterStall].Position - Target.Transform.Position) with { Y = 0 });

    Vector3 TargetPos => CurTargetIndex switch
    {
        PlayerTarget => Target.Transform.Position,
        >= LeftCheckPoint => Arena.MovingCheckPoint[CurTargetIndex - LeftCheckPoint].Position,
        _ => Arena.GunAttackPos[CurTargetIndex].Position,
    };

    /// <summary>Does nothing, because the butcher chooses its destinations itself after its entrance.</summary>
    public override void ChooseDestination() { }

    void ChooseTarget(int index)
    {
        (CurTargetIndex, isSpeedUp) = (index, true);
        navAgent?.Destination = TargetPos;
    }

    /// <summary>Runs to the stall next to the one where it is, or to which it was running.</summary>
    void ChangeTarget()
    {
        int last = Arena.GunAttackPos.Length - 1;
        if (CurTargetIndex < 0 || CurTargetIndex > last)
        {
            ChooseTarget(NearestStall());
            return;
        }
        bool choosesHigherIndex = CurTargetIndex == 0 || (CurTargetIndex != last && FlipCoin());
        ChooseTarget(choosesHigherIndex ? CurTargetIndex + 1 : CurTargetIndex - 1);
    }

    static bool FlipCoin() => RandomSource.Engine.Next(0, 100) < 50;

    int NearestStall()
    {
        int nearest = 0;
        for (int i = 1; i < Arena.GunAttackPos.Length; i++)
            if (DistanceTo(i) < DistanceTo(nearest))
                nearest = i;
        return nearest;

        float DistanceTo(int stall) => Vector3.Distance(Transform.Position, Arena.GunAttackPos[stall].Position);
    }

    protected override float DistanceToAttackRange => base.DistanceToAttackRange - AGENT_RADIUS;

    bool IsReachTarget()
    {
        if (firstChooseTarget)
            return false;
        if (CurTargetIndex == PlayerTarget)
            return IsAtPlayer;
        // The height is ignored, because pavements are a little higher than the markers of the stalls.
        float distance = ((TargetPos - Transform.Position) with { Y = 0 }).Length();
        if (distance < SlowDownDistance && !forceMid)
            isSpeedUp = false;
        return distance <= ArrivalDistance;
    }

    protected override void Decide(ZombieStateManager manager, float seconds)
    {
        if (willHowl)
        {
            willHowl = false;
            HowlAndCharge();
        }
        else if (isMoveBack)
        {
            Manager!.SetMoveType(AnimMoveType.MoveWalk1);
            manager.UnLockAll();
            Move();
        }
        else if (IsReachTarget())
            OnReachTarget(seconds);
        else if (moveDelay > 0)
        {
            moveDelay -= seconds;
            RotateTowardsPlayer(seconds, useRigidbody: true);
        }
        else if (IsSafeToChangeState() && animManager?.GetInteger("CurrentStatus") != (int)ZombieState.Howl)
        {
            ResumeNavigation();
            if (firstChooseTarget)
            {
                firstChooseTarget = false;
                ChooseTarget(CurTargetIndex);
            }
            if (IsMovable())
                StartWalking();
        }
    }

    protected override void StartWalking()
    {
        base.StartWalking();
        nexttimeruneffect = Clock.Time + FIRST_STEP_TIME;
    }

    protected override void Walk(float seconds)
    {
        if (isMoveBack)
        {
            if (!MoveBackwards(StepBackSpeed * seconds) || !isNeedMoveBack())
                MoveBackDone();
        }
        else if (IsReachTarget())
            OnReachTarget(seconds);
        else if (IsSafeToChangeState() && IsStopable())
            ChangeTarget();                         // the destination cannot be reached
        else
        {
            UpdateMovingEffect();
            UpdateNavigation(forceUpdate: false, seconds, useRigidbody: true);
        }
    }

    void OnReachTarget(float seconds)
    {
        if (CurTargetIndex == PlayerTarget)
            StartAttack(AnimAttackType.Knife1, seconds);
        else if (!forceMid)
            ThrowFromStall(seconds);
        else if (CurTargetIndex != CenterCheckPoint)
            ChooseTarget(CenterCheckPoint);
        else
        {
            forceMid = false;
            ChooseTarget(PlayerTarget);
            HowlAndCharge();
        }
    }

    void HowlAndCharge()
    {
        if (stateManager!.IsLock(AnimLock.BeHitting))
            return;                                 // its armour is just breaking; when it has got up it chooses a new destination
        stateManager.Howl();
        PlaySounds((EffectID.ButcherHowl, 0.4f), (EffectID.ButcherKnifeAttack, 1.7f), (EffectID.ButcherKnifeAttack, 2));
    }

    /// <summary>Called when an attack has ended. After a throw it runs to the next stall; next to the player it stays.</summary>
    public void AttackStateDone()
    {
        if (CurTargetIndex == PlayerTarget || isDeadAlready)
            return;
        ResumeNavigation();
        ChangeTarget();
    }

    /// <summary>Called when it has got up after its armour broke. After the second time it charges.</summary>
    public void DamageDownDone()
    {
        if (isDeadAlready)
            return;
        if (isNeedMoveBack())
        {
            MoveBack();
            return;
        }
        ResumeNavigation();
        Manager!.SetMoveType(AnimMoveType.MoveRun1);
        if (damageCount < BreaksUntilCharge)
        {
            ChangeTarget();
            return;
        }
        damageCount = 0;
        if (Arena.IsAtPos(Transform.Position, CenterStall))
        {
            ChooseTarget(PlayerTarget);
            willHowl = true;
            return;
        }
        forceMid = true;
        bool isOnLeft = Arena.IsAtPos(Transform.Position, 0) || Arena.IsAtPos(Transform.Position, 1);
        ChooseTarget(isOnLeft ? LeftCheckPoint : RightCheckPoint);
    }

    /// <summary>Called when it has been pushed back, which happens instead of a fall if its armour breaks near the player.</summary>
    public void DamageStepBackDone()
    {
        isDrewBack = false;
        if (isDeadAlready)
            return;
        if (isNeedMoveBack())
        {
            MoveBack();
            return;
        }
        Manager!.SetMoveType(AnimMoveType.MoveRun1);
        ChangeTarget();
    }

    void MoveBack() => (isMoveBack, drewBack, forceMid) = (true, AwayFromPlayer, false);

    void MoveBackDone()
    {
        isMoveBack = false;
        Manager!.SetMoveType(AnimMoveType.MoveRun1);
        ResumeNavigation();
        ChooseTarget(FlipCoin() ? CenterStall - 1 : CenterStall + 1);
        Move();
    }

    /// <summary>
    /// Makes it charge if it has been invulnerable for too long, whatever the reason,
    /// because the battle must not wait forever.
    /// </summary>
    void ChargeAfterTimeout(ZombieStateManager manager, float seconds)
    {
        if (!isProtected())
            invulnerableSeconds = 0;
        else if (IsSafeToChangeState())
            invulnerableSeconds += seconds;
        if (invulnerableSeconds < MaxInvulnerableSeconds || !NavigationGrid.FindNearest(Transform.Position, SAFE_DISTANCE, out var position))
            return;
        (invulnerableSeconds, isMoveBack, willHowl, forceMid) = (0, false, false, false);
        explorer.OrNull()?.Position = position;
        manager.UnLockAll();
        Manager!.SetMoveType(AnimMoveType.MoveRunAttack);
        isNavMoving = false;
        ResumeNavigation();
        ChooseTarget(PlayerTarget);
        Move();
    }

    /// <summary>Moves it and its explorer backwards. Returns false where the floor ends.</summary>
    bool MoveBackwards(float metres)
    {
        var offset = drewBack * (metres * SpeedFactor);
        if (!NavigationGrid.FindNearest(Transform.Position + offset, MaxOffFloor, out var position)
            || Vector3.Dot(position - Transform.Position, offset) < offset.LengthSquared() / 2)
            return false;
        SetPosition(position, useRigidbody: true);
        explorer.OrNull()?.Position = position;
        return true;
    }

    public override void UpdateNavigation(bool forceUpdate, float deltaTime, bool useRigidbody)
    {
        if (explorer.OrNull() is not { } currentExplorer)
            return;
        if (forceUpdate)
            SetPosition(currentExplorer.Position, useRigidbody);
        else if (navAgent is { Enabled: true })
        {
            curSpeed = isSpeedUp ? Math.Min(NORMAL_SPEED, curSpeed + Accuration * deltaTime) : Math.Max(MIN_SPEED, curSpeed - Accuration * deltaTime);
            SetPosition(MoveTowards(Transform.Position, currentExplorer.Position, curSpeed * SpeedFactor * deltaTime), useRigidbody);
        }
        if (isSpeedUp)
            LookTowards(currentExplorer.Position, deltaTime, useRigidbody);
        else
            RotateTowardsPlayer(deltaTime, useRigidbody);
    }

    public override void RotateTowardsPlayer(float deltaTime, bool useRigidbody) => LookTowards(Target.Transform.Position, deltaTime, useRigidbody);

    void LookTowards(Vector3 target, float deltaTime, bool useRigidbody)
    {
        var direction = (target - Transform.Position) with { Y = 0 };
        if (direction != Vector3.Zero && Angles.Between(Transform.Forward, direction) > MaxAngleError)
            SetRotation(Quaternion.Slerp(Transform.Rotation, Angles.LookRotation(direction), Math.Min(1, deltaTime * TurnRate)), useRigidbody);
    }

    /// <summary>Shakes the camera at every step of a charge.</summary>
    void UpdateMovingEffect()
    {
        if (Manager?.moveType != AnimMoveType.MoveRunAttack || Clock.Time <= nexttimeruneffect)
            return;
        nexttimeruneffect = Clock.Time + SECOND_STEP_TIME;
        ShakeGround();
    }
}
