using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>What the common zombie does from one step to the next.</summary>
public partial class ZombieWalk
{
    /// <summary>Seconds after which a death that no clip reports is over all the same.</summary>
    const float LongestDeath = 3.5f;

    const float NoTimer = float.MinValue, NearWayPoint = 0.2f, NearTarget = 1.1f;

    /// <summary>How far a jump goes down and ahead in its clips.</summary>
    const float JumpDepth = 2.5f, JumpReach = 1.7f;

    /// <summary>The height of the ledge it has left, and how much deeper than its clip it has to fall.</summary>
    float ledge, deeper;

    /// <summary>Seconds that it stands and looks about before it walks again.</summary>
    [Runtime] public float moveDelay;

    /// <summary>Seconds until it gives up walking on the spot; below -100 it does not.</summary>
    [Runtime] public float stopDelay = NoTimer;
    [Runtime] public Vector3 stopMarker;

    /// <summary>It has come over a ledge: it does not stop any more.</summary>
    [Runtime] public bool justjumped;

    bool IsAtPlayer
    {
        get
        {
            var way = Target.Transform.Position - Transform.Position;
            return way.X * way.X + way.Z * way.Z < Target.radius * Target.radius;
        }
    }

    bool IsAtTarget => curBehavior == ZombieBehavior.Move && explorer != null
        && Vector3.Distance(explorer!.Position, CurTargetPos) <= curTargetPosRadius * NearTarget;

    bool IsHeldUp => curObs is { State: ObstacleBase.ObstacleState.Normal };

    bool HasVictim => curBehavior == ZombieBehavior.Attack && curVictim != null;

    public void ZombieUpdate(float deltaTime, bool useRigidbody)
    {
        if (stateManager is not { } manager)
            return;
        if (livingState == ZombieLivingState.ZOMBIE_DYING && Clock.Time > timeDead + LongestDeath && !isDestroying)
        {
            SingletonMono<QSystem>.instance.trackingManager?.LogFBForceKillZomebie(ZOMBIE_TYPE);
            DeadDone(0);
        }
        switch (manager.currentState)
        {
            case ZombieState.StepUpFenceAndJump:
                float fallen = Math.Clamp(-Transform.ToLocal(FeetPosition).Y / JumpDepth, 0, 1);
                SetPosition(Transform.Position with { Y = ledge - deeper * fallen }, useRigidbody);
                MoveBoxToFeet();
                break;
            case ZombieState.JumpEnd:
                WalkOnAfterJump(manager);
                break;
            case ZombieState.Move:
                Walk(deltaTime, useRigidbody);
                break;
            case ZombieState.Attack:
                if (!IsHeldUp && !HasVictim)
                    RotateTowardsPlayer(deltaTime, useRigidbody);
                RotateTowardsVictim(deltaTime, useRigidbody);
                break;
            case ZombieState.BeHit:
                Stand();
                break;
            case ZombieState.Dead when manager.prevState != ZombieState.Dead:
                Fall(manager);
                break;
            case ZombieState.ChangeState:
                if (manager.currentStateManager == StateManagerID.Crawl)
                    Box?.Size = new Vector3(1, 2, 2);
                PauseNavigation();
                break;
            case ZombieState.Appear:
                Stand();
                if (isUpdateColliderWhenAppear)
                    MoveBoxToFeet();
                break;
            case ZombieState.Idle:
                Decide(manager, deltaTime, useRigidbody);
                break;
        }
    }

    /// <summary>Stops for what happens to it, and a moment longer.</summary>
    void Stand()
    {
        PauseNavigation();
        moveDelay = 0.2f;
    }

    void Walk(float deltaTime, bool useRigidbody)
    {
        SetNavigationMaxSpeed(moveSpeed);
        if (curWayPoint != null && explorer != null && Vector3.Distance(explorer!.Position, curWayPoint!.Position) < NearWayPoint)
        {
            if (!CheckAndRotateToWayPoint(curWayPoint, deltaTime, useRigidbody))
                JumpDown(curWayPoint);
        }
        else if (IsAtPlayer)
            OnPlayerReached(deltaTime, useRigidbody);
        else if (!IsSafeToChangeState() || !IsStopable(deltaTime) || justjumped || stopbyobstacle)
            UpdateNavigation(false, deltaTime, useRigidbody);
        else
        {
            Idle();
            PauseNavigation();
            moveDelay = 0.5f;
        }
    }

    /// <summary>It stands and has nothing to do: what next?</summary>
    void Decide(ZombieStateManager manager, float deltaTime, bool useRigidbody)
    {
        if (manager.prevState == ZombieState.Appear)
        {
            SetBox(new Vector3(1, 2, 1));
            manager.prevState = ZombieState.Idle;
        }
        if (curBehavior == ZombieBehavior.Stand || isARBonus)
            return;
        if (IsHeldUp || HasVictim)
        {
            if (!manager.IsLock())
                Attack(PlayerObject, ZombieModel.None);
        }
        else if (IsAtTarget)
        {
            EndActionEffect();
            ApplyNextBehavior();
        }
        else if (IsAtPlayer)
            OnPlayerReached(deltaTime, useRigidbody);
        else if (moveDelay > 0)
        {
            moveDelay -= deltaTime;
            RotateTowardsPlayer(deltaTime, useRigidbody);
        }
        else if (IsSafeToChangeState())
        {
            ResumeNavigation();
            if (!IsMovable())
                return;
            Move();
            stopDelay = float.NegativeInfinity;
        }
    }

    /// <summary>Stands before the player and strikes.</summary>
    public void OnPlayerReached(float deltaTime, bool useRigidbody)
    {
        if (stateManager is not { } manager || manager.IsLock())
            return;
        StopNavigation();
        if (!IsSafeToChangeState())
            return;
        UpdateNavigation(true, deltaTime, false);
        RotateTowardsPlayer(deltaTime, useRigidbody);
        explorer.OrNull()?.Rotation = Transform.Rotation;
        Attack(PlayerObject, ZombieModel.None);
    }

    public void JumpDown(Transform wp)
    {
        if (stateManager is not { } manager)
            return;
        manager.SetLock(AnimLock.Disappear);
        manager.currentState = ZombieState.StepUpFenceAndJump;
        animManager?.SetInteger("CurrentStatus", (int)ZombieState.StepUpFenceAndJump);
        if (wp.GetComponent<ZombieWayPoint>()?.ActionType is >= 0 and <= 1 and var action)
            animManager?.SetInteger("JumpType", (int)JumpType.JumpNow + action);
        ledge = Transform.Position.Y;
        deeper = Physics.Ray(Transform.Position + Transform.Forward * JumpReach + Vector3.UnitY, -Vector3.UnitY, out var ground, mask: GlobalLayersMask.GroundMask)
            ? ledge - ground.Point.Y - JumpDepth
            : 0;
        navAgent?.Enabled = false;
        PauseNavigation();
    }

    /// <summary>The jump has landed: object and explorer come to where the feet are, and the body stays where it is seen.</summary>
    public void JumpEndTransform()
    {
        var landed = FeetPosition;
        var skeleton = Transform.Find("Bip001");
        var seen = skeleton?.Position;
        Transform.Position = landed;
        explorer.OrNull()?.Position = landed;
        if (seen is { } place)
            skeleton!.Position = place;
        curWayPoint = null;
    }

    void WalkOnAfterJump(ZombieStateManager manager)
    {
        justjumped = true;
        manager.currentState = ZombieState.Move;
        animManager?.SetInteger("CurrentStatus", (int)ZombieState.Move);
        if (navAgent is { } agent)
        {
            agent.Enabled = true;
            agent.Destination = ShuffledDestination();
        }
        ResumeNavigation();
        SetBox(new Vector3(1, 2, 1));
    }

    void Fall(ZombieStateManager manager)
    {
        curObs.OrNull()?.RemoveFromStuckList(this);
        (curObs, stopbyobstacle, justjumped) = (null, false, false);
        StopNavigation();
        if (DeviceInfo.instance.performanceLevel != DeviceInfo.PerformanceLevel.Low || isSpecicalState()
            || manager.prevState is ZombieState.Appear or ZombieState.StepUpFenceAndJump or ZombieState.ChangeState)
            ApplyRagdoll(RagdollBoneType.HumanBone);
        if (isDeadImmediate && !isDeadByIceExplosion)
        {
            ZombieEffect.instance.PlayEffectExplosionZombie(posEffexplore);
            SoundManager.instance.ZombieExplosivePart(partDead);
        }
        if (isDeadImmediate || isDeadByIceExplosion)
            Despawn();
        manager.prevState = ZombieState.Dead;
    }

    /// <summary>Whether it has walked on the spot for half a second: somebody is in its way.</summary>
    public bool IsStopable(float deltaTime)
    {
        if (navAgent is not { Enabled: true })
        {
            stopDelay = -0.1f;
            return false;
        }
        float distance = Vector3.Distance(stopDelay > 0 ? stopMarker : Transform.Position, explorer!.Position);
        if (distance >= STOPPING_DISTANCE)
        {
            stopDelay = NoTimer;
            return false;
        }
        if (stopDelay < -100)
        {
            (stopDelay, stopMarker) = (0.5f, Transform.Position);
            return false;
        }
        if (stopDelay > 0)
        {
            stopDelay -= deltaTime;
            return false;
        }
        return true;
    }
}
