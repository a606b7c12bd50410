using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>
/// The course of life that most kinds on foot share: they walk until they are near enough, strike or throw, and strike what bars
/// their way. A kind says what is different about it.
/// </summary>
public abstract class ZombieWalkingKind : ZombieWalkingBase
{
    /// <summary>Seconds on the spot until it gives up walking.</summary>
    const float STOP_DELAY_PERIOD = 0.5f;

    const float NoTimer = float.MinValue, NearTarget = 1.1f;

    /// <summary>Seconds without any way made after which it is set free, by so many metres; and what counts as way.</summary>
    const float LongestHalt = 8, StepAside = 1.5f, SomeWay = 0.5f;

    /// <summary>A heavy hit throws it so many metres back, as art/clips/hits.py has it; not through walls.</summary>
    const float ThrownWay = 0.7f, ThrownAfter = 0.02f, ThrownSeconds = 0.4f;
    protected const float ThrownOffMesh = 0.1f;

    /// <summary>Metres that each needs for himself.</summary>
    const float Body = 0.9f;

    Vector3 lastPlace;
    float stuck;

    /// <summary>Seconds that it stands and turns to the player before it walks again.</summary>
    [Runtime] public float moveDelay;

    /// <summary>Seconds until it gives up walking on the spot; below -100 it does not.</summary>
    [Runtime] public float stopDelay = NoTimer;
    [Runtime] public Vector3 stopMarker;

    /// <summary>How long it stands when it could not get on.</summary>
    protected virtual float MOVE_DELAY_PERIOD => 0.5f;

    protected bool IsAtPlayer => WayToPlayer < 0;

    protected bool IsHeldUp => curObs is { State: ObstacleBase.ObstacleState.Normal };

    bool IsAtTarget => curBehavior == ZombieBehavior.Move && explorer != null
        && Vector3.Distance(explorer.Position, CurTargetPos) <= curTargetPosRadius * NearTarget;

    bool HasVictim => curBehavior == ZombieBehavior.Attack && curVictim != null;

    protected virtual RagdollBoneType Bones => RagdollBoneType.HumanBone;

    public override void ChooseDestination() =>
        navAgent?.Destination = curBehavior == ZombieBehavior.Move || HasVictim ? ShuffledTarget() : ShuffledDestination();

    public override void ChangeDestination() => ChooseDestination();

    public override void UpdateInit()
    {
        if (initZombieState < InitState.INIT_STEP_SUB_1)
            base.UpdateInit();
        else
            UpdateInitOfKind();
    }

    protected override void BeginLife() => (moveDelay, stopDelay, stopbyobstacle, curObs) = (0, NoTimer, false, null);

    public override bool StartAction(AppearanceType appType, Vector3 pos, float zombieRotate)
    {
        if (!base.StartAction(appType, pos, zombieRotate))
            return false;
        Enter(appType);
        InitNavigation();
        SetMoveSpeed(originalSpeed);
        BeginActing();
        return true;
    }

    /// <summary>Starts the way in. Most kinds are simply there.</summary>
    protected virtual void Enter(AppearanceType appType) => Appear(AnimAppearType.None);

    protected override void OnPhysicsStep()
    {
        if (!IsReadyToAct())
            return;
        if (stateManager is { } manager)
        {
            Act(manager, Clock.FixedStep);
            GetFree(manager, Clock.FixedStep);
        }
        UpdatePhysicsStep();
    }

    /// <summary>
    /// Whoever was held up in a window or a doorway may find no way from there, and the battle would wait for ever. Nobody sees how
    /// it gets out: in view it stays.
    /// </summary>
    void GetFree(ZombieStateManager manager, float step)
    {
        if (manager.currentState is not (ZombieState.Idle or ZombieState.Move) || !IsSafeToChangeState() || IsAtPlayer || IsHeldUp
            || Vector3.DistanceSquared(Transform.Position, lastPlace) > SomeWay * SomeWay)
        {
            (lastPlace, stuck) = (Transform.Position, 0);
            return;
        }
        stuck += step;
        if (stuck < LongestHalt)
            return;
        stuck = 0;
        var way = Vector3.Normalize((Target.Transform.Position - Transform.Position) with { Y = 0 });
        if (curBehavior != ZombieBehavior.None || explorer is not { } ahead || !isBehindWall()
            || !NavigationGrid.Nearest(Transform.Position + way * StepAside, StepAside, out var free))
            return;
        ahead.Position = free;
        UpdateNavigation(true, step, true);
        ChooseDestination();
    }

    protected override void OnFrame()
    {
        if (livingState is ZombieLivingState.ZOMBIE_DESPAWNED or ZombieLivingState.ZOMBIE_INIT_PENDING || !IsInitialized() || !isStartedAction)
            return;
        UpdateFrame();
        animManager?.Update();
        MatchStride();
    }

    protected virtual void Act(ZombieStateManager manager, float step)
    {
        switch (manager.currentState)
        {
            case ZombieState.Idle:
                if (manager.prevState == ZombieState.Appear)
                {
                    ResumeNavigation();
                    (moveDelay, manager.prevState) = (0, ZombieState.Idle);
                }
                Decide(manager, step);
                break;
            case ZombieState.Move:
                SetNavigationMaxSpeed(moveSpeed);
                Walk(step);
                break;
            case ZombieState.Attack:
                if (HasVictim)
                    RotateTowardsVictim(step, true);
                else if (!IsHeldUp)
                    RotateTowardsPlayer(step, true);
                break;
            case ZombieState.BeHit:
                Stand();
                if (!IsHeldUp && manager.IsThrown)
                    GoBack(step * Slowness);
                break;
            case ZombieState.Appear:
                Stand();
                break;
            case ZombieState.Dead:
                Fall(manager);
                break;
        }
    }

    /// <summary>It stands: what next?</summary>
    protected virtual void Decide(ZombieStateManager manager, float step)
    {
        if (IsHeldUp)
            StrikeObstacle(manager);
        else if (IsAtPlayer && !WalksIntoAim())
            OnPlayerReached(step);
        else if (IsAtPlayer || !ThrowFromHere(step))
            WaitOrWalk(step);
    }

    /// <summary>
    /// Stands, strikes somebody or ends a walk, as the script of its life says. False when it leaves the zombie to itself.
    /// </summary>
    protected bool FollowScript(ZombieStateManager manager)
    {
        if (curBehavior == ZombieBehavior.Stand || isARBonus)
            return true;
        if (HasVictim && Reaches(curVictim!))
            StrikeObstacle(manager);
        else if (!IsHeldUp && IsAtTarget)
        {
            EndActionEffect();
            ApplyNextBehavior();
        }
        else
            return false;
        return true;
    }

    protected virtual void StrikeObstacle(ZombieStateManager manager)
    {
        if (!manager.IsLock())
            Attack(PlayerObject);
    }

    /// <summary>Kinds that throw do so before they think of walking on.</summary>
    protected virtual bool ThrowFromHere(float step) => false;

    protected void WaitOrWalk(float step)
    {
        if (moveDelay > 0)
        {
            moveDelay -= step;
            RotateTowardsPlayer(step, true);
        }
        else if (IsSafeToChangeState() && stateManager?.IsLock() == false)     // or its explorer would go on alone
        {
            ResumeNavigation();
            if (IsMovable())
                BeginWalking();
        }
    }

    protected virtual void BeginWalking()
    {
        Move();
        stopDelay = NoTimer;
    }

    protected virtual void Walk(float step)
    {
        if (IsAtPlayer && !WalksIntoAim())
            OnPlayerReached(step);
        else if (IsSafeToChangeState() && ((!IsAtPlayer && CanThrowFromHere) || IsStopable()))
        {
            Idle();
            PauseNavigation();
            moveDelay = MOVE_DELAY_PERIOD;
        }
        else
            UpdateNavigation(false, step, true);
    }

    /// <summary>Near enough, and with the player in sight, to throw something.</summary>
    protected virtual bool CanThrowFromHere => false;

    /// <summary>Whoever threw from here would hold up those who enter behind it, stand in somebody who came before it, or where the player cannot aim.</summary>
    protected bool StandsInTheWay() => Vector3.DistanceSquared(Transform.Position, zombieStartPos) < Gameplay.RoomToEnter * Gameplay.RoomToEnter
        || Game.zombilePool.OrNull()?.IsTaken(Transform.Position, Body, this) == true
        || Game.player.OrNull()?.CanTurnTo(Transform.Position, out _) == false;

    /// <summary>Stops for what happens to it, and a moment longer.</summary>
    protected void Stand()
    {
        PauseNavigation();
        moveDelay = 0.2f;
    }

    /// <summary>Stands before the player, looks at him and strikes.</summary>
    public virtual void OnPlayerReached(float step)
    {
        if (StandBeforePlayer(step))
            Attack(PlayerObject);
    }

    /// <summary>False while it is busy.</summary>
    protected bool StandBeforePlayer(float step)
    {
        if (stateManager is not { } manager || manager.IsLock())
            return false;
        StopNavigation();
        if (!IsSafeToChangeState())
            return false;
        UpdateNavigation(true, step, false);
        RotateTowardsPlayer(step, false);
        explorer.OrNull()?.Rotation = Transform.Rotation;
        return true;
    }

    /// <summary>Goes the way back that its feet go in the clip of a heavy hit.</summary>
    void GoBack(float seconds)
    {
        float way = WayBack(thrownFor + seconds) - WayBack(thrownFor);
        thrownFor += seconds;
        if (way <= 0 || explorer is not { } ahead || !NavigationGrid.Nearest(Transform.Position + thrownTo * way, ThrownOffMesh, out var place))
            return;
        ahead.Position = place;
        SetPosition(place, useRigidbody: true);
    }

    static float WayBack(float seconds) => ThrownWay * MathfEx.Smooth((seconds - ThrownAfter) / ThrownSeconds);

    protected virtual void Fall(ZombieStateManager manager)
    {
        if (manager.prevState != ZombieState.Dead)
        {
            LeaveObstacle();
            StopNavigation();
            if (DeviceInfo.instance.performanceLevel != DeviceInfo.PerformanceLevel.Low || isSpecicalState()
                || manager.prevState is ZombieState.Appear or ZombieState.ChangeState or ZombieState.StepUpFenceAndJump)
                ApplyRagdoll(Bones);
            manager.prevState = ZombieState.Dead;
            if (IsBoss)
                EndBoss();
        }
        BurstAtOnce();
    }

    public override void ObstacleDown()
    {
        stopbyobstacle = false;
        base.ObstacleDown();
    }

    protected void LeaveObstacle()
    {
        curObs.OrNull()?.RemoveFromStuckList(this);
        (curObs, stopbyobstacle) = (null, false);
    }

    /// <summary>Whether it has walked on the spot for half a second: somebody is in its way.</summary>
    public virtual bool IsStopable()
    {
        if (navAgent is not { Enabled: true })
        {
            stopDelay = -0.1f;
            return false;
        }
        if (Vector3.Distance(stopDelay > 0 ? stopMarker : Transform.Position, explorer!.Position) >= STOPPING_DISTANCE)
        {
            stopDelay = NoTimer;
            return false;
        }
        if (stopDelay < -100)
            (stopDelay, stopMarker) = (STOP_DELAY_PERIOD, Transform.Position);
        else if (stopDelay > 0)
            stopDelay -= Clock.FixedStep;
        else
            return true;
        return false;
    }
}
