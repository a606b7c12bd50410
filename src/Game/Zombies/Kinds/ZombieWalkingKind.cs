using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>
/// The behaviour that most walking kinds share: they walk until they are near enough, attack or throw, and attack obstacles
/// in their way. Subclasses define what is different about a kind.
/// </summary>
public abstract class ZombieWalkingKind : ZombieWalkingBase
{
    /// <summary>Seconds of walking on the spot after which it stops.</summary>
    const float STOP_DELAY_PERIOD = 0.5f;

    /// <summary>Value of <see cref="stopDelay"/> while no time is running.</summary>
    const float NoTimer = float.MinValue;

    /// <summary>Factor on the radius of its destination within which it has arrived.</summary>
    const float TargetTolerance = 1.1f;

    /// <summary>Seconds that it stands after a hit reaction or its entrance.</summary>
    const float StandSeconds = 0.2f;

    /// <summary>Seconds without progress after which a stuck zombie is freed.</summary>
    const float MaxStuckSeconds = 8;

    /// <summary>Metres that count as progress, and metres by which a stuck zombie is moved.</summary>
    const float MinProgress = 0.5f, UnstuckDistance = 1.5f;

    /// <summary>Metres that a heavy hit pushes it back. Walls stop it.</summary>
    const float KnockbackDistance = 0.7f;

    /// <summary>Start and duration of this push in seconds, as in art/clips/hits.py.</summary>
    const float KnockbackDelay = 0.02f, KnockbackDuration = 0.4f;

    /// <summary>Maximum distance in metres from the navigation grid to which it can be pushed back.</summary>
    protected const float MaxOffMesh = 0.1f;

    /// <summary>Metres that each zombie needs for itself.</summary>
    const float Spacing = 0.9f;

    Vector3 lastProgressPosition;
    float stuckSeconds;

    /// <summary>Seconds that it stands and turns to the player before it walks again.</summary>
    [Runtime] public float moveDelay;

    /// <summary>Seconds until it stops walking on the spot.</summary>
    [Runtime] public float stopDelay = NoTimer;

    /// <summary>Its position when <see cref="stopDelay"/> started to run.</summary>
    [Runtime] public Vector3 stopMarker;

    /// <summary>Seconds that it stands when it could not walk on.</summary>
    protected virtual float MOVE_DELAY_PERIOD => 0.5f;

    protected bool IsAtPlayer => DistanceToAttackRange < 0;

    protected bool IsBlockedByObstacle => curObs is { State: ObstacleBase.ObstacleState.Normal };

    bool IsAtTarget => curBehavior == ZombieBehavior.Move && explorer != null
        && Vector3.Distance(explorer.Position, CurTargetPos) <= curTargetPosRadius * TargetTolerance;

    bool HasVictim => curBehavior == ZombieBehavior.Attack && curVictim != null;

    protected virtual RagdollBoneType RagdollType => RagdollBoneType.HumanBone;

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

    protected override void ResetForSpawn() => (moveDelay, stopDelay, stopbyobstacle, curObs) = (0, NoTimer, false, null);

    public override bool StartAction(AppearanceType appType, Vector3 pos, float zombieRotate)
    {
        if (!base.StartAction(appType, pos, zombieRotate))
            return false;
        Enter(appType);
        InitNavigation();
        SetMoveSpeed(originalSpeed);
        StartActing();
        return true;
    }

    /// <summary>Starts its entrance. Most kinds simply appear.</summary>
    protected virtual void Enter(AppearanceType appType) => Appear(AnimAppearType.None);

    protected override void OnPhysicsStep()
    {
        if (!IsReadyToAct())
            return;
        if (stateManager is { } manager)
        {
            Act(manager, Clock.FixedStep);
            EscapeIfStuck(manager, Clock.FixedStep);
        }
        UpdatePhysicsStep();
    }

    /// <summary>
    /// Frees a zombie that finds no path out of a window or doorway, because the battle would wait for it forever.
    /// This only happens out of the player's sight.
    /// </summary>
    void EscapeIfStuck(ZombieStateManager manager, float seconds)
    {
        if (manager.currentState is not (ZombieState.Idle or ZombieState.Move) || !IsSafeToChangeState() || IsAtPlayer || IsBlockedByObstacle
            || Vector3.DistanceSquared(Transform.Position, lastProgressPosition) > MinProgress * MinProgress)
        {
            (lastProgressPosition, stuckSeconds) = (Transform.Position, 0);
            return;
        }
        stuckSeconds += seconds;
        if (stuckSeconds < MaxStuckSeconds)
            return;
        stuckSeconds = 0;
        var direction = Vector3.Normalize((Target.Transform.Position - Transform.Position) with { Y = 0 });
        if (curBehavior != ZombieBehavior.None || explorer is not { } currentExplorer || !isBehindWall()
            || !NavigationGrid.FindNearest(Transform.Position + direction * UnstuckDistance, UnstuckDistance, out var position))
            return;
        currentExplorer.Position = position;
        UpdateNavigation(forceUpdate: true, seconds, useRigidbody: true);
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

    protected virtual void Act(ZombieStateManager manager, float seconds)
    {
        switch (manager.currentState)
        {
            case ZombieState.Idle:
                if (manager.prevState == ZombieState.Appear)
                {
                    ResumeNavigation();
                    (moveDelay, manager.prevState) = (0, ZombieState.Idle);
                }
                Decide(manager, seconds);
                break;
            case ZombieState.Move:
                SetNavigationMaxSpeed(moveSpeed);
                Walk(seconds);
                break;
            case ZombieState.Attack:
                if (HasVictim)
                    RotateTowardsVictim(seconds, userigidbody: true);
                else if (!IsBlockedByObstacle)
                    RotateTowardsPlayer(seconds, useRigidbody: true);
                break;
            case ZombieState.BeHit:
                Stand();
                if (!IsBlockedByObstacle && manager.IsPushedBack)
                    ApplyKnockback(seconds * SpeedFactor);
                break;
            case ZombieState.Appear:
                Stand();
                break;
            case ZombieState.Dead:
                UpdateDeath(manager);
                break;
        }
    }

    /// <summary>Decides what a standing zombie does next.</summary>
    protected virtual void Decide(ZombieStateManager manager, float seconds)
    {
        if (IsBlockedByObstacle)
            UpdateAttack(manager);
        else if (IsAtPlayer && !MoveIntoAim())
            OnPlayerReached(seconds);
        else if (IsAtPlayer || !ThrowFromHere(seconds))
            WaitOrWalk(seconds);
    }

    /// <summary>
    /// Stands, attacks a victim or ends a walk, as its script defines. Returns false if the
    /// script leaves the decision to the zombie.
    /// </summary>
    protected bool FollowScript(ZombieStateManager manager)
    {
        if (curBehavior == ZombieBehavior.Stand || isARBonus)
            return true;
        if (HasVictim && IsInReach(curVictim!))
            UpdateAttack(manager);
        else if (!IsBlockedByObstacle && IsAtTarget)
        {
            EndActionEffect();
            ApplyNextBehavior();
        }
        else
            return false;
        return true;
    }

    protected virtual void UpdateAttack(ZombieStateManager manager)
    {
        if (!manager.IsLock())
            Attack(PlayerObject);
    }

    /// <summary>Throws something, if the kind can. This comes before walking on. Returns whether it throws.</summary>
    protected virtual bool ThrowFromHere(float seconds) => false;

    protected void WaitOrWalk(float seconds)
    {
        if (moveDelay > 0)
        {
            moveDelay -= seconds;
            RotateTowardsPlayer(seconds, useRigidbody: true);
        }
        else if (IsSafeToChangeState() && stateManager?.IsLock() == false)     // otherwise its explorer would walk on without the body
        {
            ResumeNavigation();
            if (IsMovable())
                StartWalking();
        }
    }

    protected virtual void StartWalking()
    {
        Move();
        stopDelay = NoTimer;
    }

    protected virtual void Walk(float seconds)
    {
        if (IsAtPlayer && !MoveIntoAim())
            OnPlayerReached(seconds);
        else if (IsSafeToChangeState() && ((!IsAtPlayer && CanThrowFromHere) || IsStopable()))
        {
            Idle();
            PauseNavigation();
            moveDelay = MOVE_DELAY_PERIOD;
        }
        else
            UpdateNavigation(forceUpdate: false, seconds, useRigidbody: true);
    }

    /// <summary>Whether it is near enough to throw something, and sees the player.</summary>
    protected virtual bool CanThrowFromHere => false;

    /// <summary>
    /// Whether it must not throw from here: it would hold up zombies that enter behind it, overlap one that spawned before
    /// it, or stand where the player cannot aim.
    /// </summary>
    protected bool IsBlockingEntrance() => Vector3.DistanceSquared(Transform.Position, zombieStartPos) < Gameplay.SpawnClearance * Gameplay.SpawnClearance
        || Game.zombilePool.OrNull()?.IsOccupied(Transform.Position, Spacing, this) == true
        || Game.player.OrNull()?.CanTurnTo(Transform.Position, out _) == false;

    /// <summary>Makes it stand during a hit reaction or entrance, and a moment longer.</summary>
    protected void Stand()
    {
        PauseNavigation();
        moveDelay = StandSeconds;
    }

    /// <summary>Called when it has reached the player. Makes it stand, turn to the player and attack.</summary>
    public virtual void OnPlayerReached(float seconds)
    {
        if (StandBeforePlayer(seconds))
            Attack(PlayerObject);
    }

    /// <summary>Makes it stand and turn to the player. Returns false while it is busy.</summary>
    protected bool StandBeforePlayer(float seconds)
    {
        if (stateManager is not { } manager || manager.IsLock())
            return false;
        StopNavigation();
        if (!IsSafeToChangeState())
            return false;
        UpdateNavigation(forceUpdate: true, seconds, useRigidbody: false);
        RotateTowardsPlayer(seconds, useRigidbody: false);
        explorer.OrNull()?.Rotation = Transform.Rotation;
        return true;
    }

    /// <summary>Moves it back as far as its feet go in the clip of a heavy hit.</summary>
    void ApplyKnockback(float seconds)
    {
        float distance = GetKnockbackDistance(knockbackSeconds + seconds) - GetKnockbackDistance(knockbackSeconds);
        knockbackSeconds += seconds;
        if (distance <= 0 || explorer is not { } currentExplorer
            || !NavigationGrid.FindNearest(Transform.Position + knockbackDirection * distance, MaxOffMesh, out var position))
            return;
        currentExplorer.Position = position;
        SetPosition(position, useRigidbody: true);
    }

    static float GetKnockbackDistance(float seconds) => KnockbackDistance * MathfEx.Smooth((seconds - KnockbackDelay) / KnockbackDuration);

    protected virtual void UpdateDeath(ZombieStateManager manager)
    {
        if (manager.prevState != ZombieState.Dead)
        {
            LeaveObstacle();
            StopNavigation();
            if (DeviceInfo.instance.performanceLevel != DeviceInfo.PerformanceLevel.Low || isSpecicalState()
                || manager.prevState is ZombieState.Appear or ZombieState.ChangeState or ZombieState.StepUpFenceAndJump)
                ApplyRagdoll(RagdollType);
            manager.prevState = ZombieState.Dead;
            if (IsBoss)
                EndBoss();
        }
        TryBurst();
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

    /// <summary>Whether it has walked on the spot for half a second, because something is in its way.</summary>
    public virtual bool IsStopable()
    {
        if (navAgent is not { Enabled: true })
        {
            stopDelay = -0.1f;                      // has run out, so it may stop at once when its agent is enabled again
            return false;
        }
        if (Vector3.Distance(stopDelay > 0 ? stopMarker : Transform.Position, explorer!.Position) >= STOPPING_DISTANCE)
        {
            stopDelay = NoTimer;
            return false;
        }
        if (stopDelay == NoTimer)
            (stopDelay, stopMarker) = (STOP_DELAY_PERIOD, Transform.Position);
        else if (stopDelay > 0)
            stopDelay -= Clock.FixedStep;
        else
            return true;
        return false;
    }
}
