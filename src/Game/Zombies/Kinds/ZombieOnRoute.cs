using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>
/// A kind that follows a route through the scene instead of walking on the ground. It
/// moves every frame, not in physics steps.
/// </summary>
public abstract class ZombieOnRoute : ZombieBase
{
    [Runtime] public QRoute? route;

    /// <summary>Fraction of the route that it has covered.</summary>
    [Runtime] public float routeFactor;

    /// <summary>Whether it has reached the end of its route, next to the player.</summary>
    [Runtime] public bool targetReached;

    protected static SceneObject? PlayerObject => Game.player.OrNull()?.SceneObject;

    public override void EnterBattle(Gameplay battle, ZombieSpawned spawn, SceneObject? plane) =>
        StartAction(AppearanceType.Normal, pos: default, zombieRotate: 0);

    public override void UpdateInit()
    {
        if (initZombieState < InitState.INIT_STEP_SUB_1)
            base.UpdateInit();
        else
            UpdateInitOfKind();
    }

    protected override void ResetForSpawn() => (targetReached, routeFactor, myRagdollState) = (false, 0, RagdollState.All);

    public override bool StartAction(AppearanceType appType, Vector3 pos, float zombieRotate)
    {
        if (!base.StartAction(appType, pos, zombieRotate))
            return false;
        FollowRoute(0);
        Move();
        SetMoveSpeed(originalSpeed);
        StartActing();
        return true;
    }

    protected override void OnFrame()
    {
        if (!IsReadyToAct())
            return;
        UpdateFrame();
        if (stateManager is { } manager)
            Act(manager, Clock.Delta);
        animManager?.Update();
    }

    protected override void OnPhysicsStep() => UpdatePhysicsStep();

    protected virtual void Act(ZombieStateManager manager, float seconds)
    {
        switch (manager.currentState)
        {
            case ZombieState.Idle when targetReached:
                OnPlayerReached();
                break;
            case ZombieState.Idle when CanAdvance:
                Move();
                break;
            case ZombieState.Move when CanAdvance:
                Advance(seconds);
                break;
            case ZombieState.Move:
                Idle();
                break;
            case ZombieState.Dead:
                UpdateDeath(manager);
                break;
        }
    }

    /// <summary>Whether nothing blocks its path.</summary>
    protected virtual bool CanAdvance => true;

    protected virtual void Advance(float seconds)
    {
        FollowRoute(seconds * moveSpeed);
        if (routeFactor < 1)
            return;
        targetReached = true;
        OnPlayerReached();
    }

    /// <summary>Moves it along the route by a distance in metres; backwards if negative.</summary>
    protected void FollowRoute(float metres)
    {
        if (route is not { isValid: true } validRoute)
            return;
        routeFactor = Math.Clamp(routeFactor + metres / validRoute.GetLength(), 0, 1);
        Transform.SetPose(validRoute.GetPositionOnRoute(routeFactor), validRoute.GetOrientationOnRoute(routeFactor));
    }

    public virtual void OnPlayerReached()
    {
        if (stateManager?.IsLock() == false && IsSafeToChangeState())
            Attack(PlayerObject);
    }

    protected virtual RagdollBoneType RagdollType => RagdollBoneType.HumanBone;

    protected virtual void UpdateDeath(ZombieStateManager manager)
    {
        if (manager.prevState != ZombieState.Dead)
        {
            myRagdollEff ??= new RagdollEffect();   // ice pushes nothing, but a dead zombie must let go of the surface
            ApplyRagdoll(RagdollType);
            manager.prevState = ZombieState.Dead;
            if (IsBoss)
                EndBoss();
        }
        TryBurst();
    }

    public override void CallOnMissPartChange()
    {
        base.CallOnMissPartChange();
        stateManager?.SetMoveSpeed(moveSpeed);
    }
}
