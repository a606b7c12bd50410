using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>
/// Where the butcher goes. His goals have numbers: the stalls from which he throws, 5 for the player, and from 10 on the places on
/// the way through the middle.
/// </summary>
public partial class ZombieBossButcher
{
    const int Player = ButcherPositionManager.PlayerPositionIndex, CheckPoints = 10, MiddleCheckPoint = 11, MiddleStall = 2;

    /// <summary>Nearer than this to the player he gives way before he runs again.</summary>
    const float SAFE_DISTANCE = 17;

    /// <summary>How near to a stall he has reached it, and from where on he slows down.</summary>
    const float Reached = 0.1f, SlowFrom = 1;

    /// <summary>Degrees that he may look past his goal, and share of the turn that he makes in a second.</summary>
    const float LooksPast = 2.5f, TurnShare = 2.5f;

    /// <summary>Armour breaks that make him charge.</summary>
    const int BreaksUntilCharge = 2;

    /// <summary>How far from the ground of the arena he may not be pushed.</summary>
    const float OffGround = 0.5f;

    /// <summary>Seconds at a stretch in which no shot may hurt him; then he comes out.</summary>
    const float LongestCover = 20;

    [Runtime] public int CurTargetIndex = -1;

    int damageCount;
    float covered;
    bool firstChooseTarget = true;

    /// <summary>He is on his way through the middle to the player.</summary>
    bool forceMid;

    float DistanceToPlayer => Vector3.Distance(Transform.Position, Target.Transform.Position);

    bool isNeedMoveBack() => DistanceToPlayer < SAFE_DISTANCE;

    /// <summary>The direction from the player to the stall in the middle.</summary>
    static Vector3 AwayFromPlayer => Vector3.Normalize((Arena.GunAttackPos[MiddleStall].Position - Target.Transform.Position) with { Y = 0 });

    Vector3 TargetPos => CurTargetIndex switch
    {
        Player => Target.Transform.Position,
        >= CheckPoints => Arena.MovingCheckPoint[CurTargetIndex - CheckPoints].Position,
        _ => Arena.GunAttackPos[CurTargetIndex].Position,
    };

    /// <summary>He chooses for himself, once he has looked about.</summary>
    public override void ChooseDestination() { }

    void ChooseTarget(int index)
    {
        (CurTargetIndex, isSpeedUp) = (index, true);
        navAgent?.Destination = TargetPos;
    }

    /// <summary>Runs to the stall beside the one where he is, or was on his way to.</summary>
    void ChangeTarget()
    {
        int last = Arena.GunAttackPos.Length - 1;
        if (CurTargetIndex < 0 || CurTargetIndex > last)
            ChooseTarget(NearestStall());
        else
            ChooseTarget(CurTargetIndex + (CurTargetIndex == 0 ? 1 : CurTargetIndex == last ? -1 : Toss() ? 1 : -1));
    }

    static bool Toss() => RandomSource.Engine.Next(0, 100) < 50;

    int NearestStall()
    {
        int nearest = 0;
        for (int i = 1; i < Arena.GunAttackPos.Length; i++)
            if (DistanceTo(i) < DistanceTo(nearest))
                nearest = i;
        return nearest;

        float DistanceTo(int stall) => Vector3.Distance(Transform.Position, Arena.GunAttackPos[stall].Position);
    }

    protected override float WayToPlayer => base.WayToPlayer - AGENT_RADIUS;

    bool IsReachTarget()
    {
        if (firstChooseTarget)
            return false;
        if (CurTargetIndex == Player)
            return IsAtPlayer;
        // Pavements lie a little higher than the stalls are marked.
        float distance = ((TargetPos - Transform.Position) with { Y = 0 }).Length();
        if (distance < SlowFrom && !forceMid)
            isSpeedUp = false;
        return distance <= Reached;
    }

    protected override void Decide(ZombieStateManager manager, float step)
    {
        if (willHowl)
        {
            willHowl = false;
            HowlAndCharge();
        }
        else if (isMoveBack)
        {
            Manager!.SetGait(AnimMoveType.MoveWalk1);
            manager.UnLockAll();
            Move();
        }
        else if (IsReachTarget())
            OnReachTarget(step);
        else if (moveDelay > 0)
        {
            moveDelay -= step;
            RotateTowardsPlayer(step, true);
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
                BeginWalking();
        }
    }

    protected override void BeginWalking()
    {
        base.BeginWalking();
        nexttimeruneffect = Clock.Time + FIRST_STEP_TIME;
    }

    protected override void Walk(float step)
    {
        if (isMoveBack)
        {
            if (!Slide(GivingWay * step) || !isNeedMoveBack())
                MoveBackDone();
        }
        else if (IsReachTarget())
            OnReachTarget(step);
        else if (IsSafeToChangeState() && IsStopable())
            ChangeTarget();                         // he cannot get there
        else
        {
            UpdateMovingEffect();
            UpdateNavigation(false, step, true);
        }
    }

    void OnReachTarget(float step)
    {
        if (CurTargetIndex == Player)
            Strike(AnimAttackType.Knife1, step);
        else if (!forceMid)
            ThrowFromStall(step);
        else if (CurTargetIndex != MiddleCheckPoint)
            ChooseTarget(MiddleCheckPoint);
        else
        {
            forceMid = false;
            ChooseTarget(Player);
            HowlAndCharge();
        }
    }

    void HowlAndCharge()
    {
        if (stateManager!.IsLock(AnimLock.BeHitting))
            return;                                 // his armour breaks at this moment: on his feet again he chooses anew
        stateManager.Howl();
        PlaySounds((EffectID.ButcherHowl, 0.4f), (EffectID.ButcherKnifeAttack, 1.7f), (EffectID.ButcherKnifeAttack, 2));
    }

    /// <summary>He has thrown: on to the next stall. At the player he stays.</summary>
    public void AttackStateDone()
    {
        if (CurTargetIndex == Player || isDeadAlready)
            return;
        ResumeNavigation();
        ChangeTarget();
    }

    /// <summary>He is on his feet again. The second time he has had enough.</summary>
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
        Manager!.SetGait(AnimMoveType.MoveRun1);
        if (damageCount < BreaksUntilCharge)
        {
            ChangeTarget();
            return;
        }
        damageCount = 0;
        if (Arena.IsAtPos(Transform.Position, MiddleStall))
        {
            ChooseTarget(Player);
            willHowl = true;
            return;
        }
        forceMid = true;
        ChooseTarget(Arena.IsAtPos(Transform.Position, 0) || Arena.IsAtPos(Transform.Position, 1) ? CheckPoints : CheckPoints + 2);
    }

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
        Manager!.SetGait(AnimMoveType.MoveRun1);
        ChangeTarget();
    }

    void MoveBack() => (isMoveBack, drewBack, forceMid) = (true, AwayFromPlayer, false);

    void MoveBackDone()
    {
        isMoveBack = false;
        Manager!.SetGait(AnimMoveType.MoveRun1);
        ResumeNavigation();
        ChooseTarget(Toss() ? 1 : 3);
        Move();
    }

    /// <summary>Whatever holds him up where nothing can hurt him, the battle must not wait for it: he charges.</summary>
    void ComeOut(ZombieStateManager manager, float step)
    {
        covered = !isProtected() ? 0 : IsSafeToChangeState() ? covered + step : covered;
        if (covered < LongestCover || !NavigationGrid.Nearest(Transform.Position, SAFE_DISTANCE, out var place))
            return;
        (covered, isMoveBack, willHowl, forceMid) = (0, false, false, false);
        explorer.OrNull()?.Position = place;
        manager.UnLockAll();
        Manager!.SetGait(AnimMoveType.MoveRunAttack);
        isNavMoving = false;
        ResumeNavigation();
        ChooseTarget(Player);
        Move();
    }

    /// <summary>Goes backwards, the explorer with him; false where the ground ends.</summary>
    bool Slide(float metres)
    {
        var way = drewBack * (metres * Slowness);
        if (!NavigationGrid.Nearest(Transform.Position + way, OffGround, out var place)
            || Vector3.Dot(place - Transform.Position, way) < way.LengthSquared() / 2)
            return false;
        SetPosition(place, useRigidbody: true);
        explorer.OrNull()?.Position = place;
        return true;
    }

    public override void UpdateNavigation(bool forceUpdate, float deltaTime, bool useRigidbody)
    {
        if (explorer.OrNull() is not { } ahead)
            return;
        if (forceUpdate)
            SetPosition(ahead.Position, useRigidbody);
        else if (navAgent is { Enabled: true })
        {
            curSpeed = isSpeedUp ? Math.Min(NORMAL_SPEED, curSpeed + Accuration * deltaTime) : Math.Max(MIN_SPEED, curSpeed - Accuration * deltaTime);
            SetPosition(MoveTowards(Transform.Position, ahead.Position, curSpeed * Slowness * deltaTime), useRigidbody);
        }
        if (isSpeedUp)
            LookTowards(ahead.Position, deltaTime, useRigidbody);
        else
            RotateTowardsPlayer(deltaTime, useRigidbody);
    }

    public override void RotateTowardsPlayer(float deltaTime, bool useRigidbody) => LookTowards(Target.Transform.Position, deltaTime, useRigidbody);

    void LookTowards(Vector3 place, float deltaTime, bool useRigidbody)
    {
        var way = (place - Transform.Position) with { Y = 0 };
        if (way != Vector3.Zero && Angles.Between(Transform.Forward, way) > LooksPast)
            SetRotation(Quaternion.Slerp(Transform.Rotation, Angles.Look(way), Math.Min(1, deltaTime * TurnShare)), useRigidbody);
    }

    /// <summary>In a charge every step shakes the whole picture.</summary>
    void UpdateMovingEffect()
    {
        if (Manager?.moveType != AnimMoveType.MoveRunAttack || Clock.Time <= nexttimeruneffect)
            return;
        nexttimeruneffect = Clock.Time + SECOND_STEP_TIME;
        ShakeGround();
    }
}
