using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>A toad that hops to the player and explodes. Hits do not stop it.</summary>
public class ZombieToad : ZombieExplodingKind
{
    const float MinHopHeight = 0.5f, MaxHopHeight = 1.5f;

    /// <summary>Distance to the player in metres at which it croaks. It explodes without any other warning.</summary>
    const float CroakDistance = 5;

    bool hasCroaked;

    /// <summary>Metres per second squared: high enough to have the speed of its hop at once.</summary>
    const float Acceleration = 1010;

    /// <summary>
    /// Fraction of a hop that it spends in the air. It only moves and turns there, and is faster by the same factor.
    /// </summary>
    const float AirborneFraction = 0.57f;

    /// <summary>Height during a hop, as a fraction of the maximum, over time in seconds.</summary>
    public Curve curve = new();

    /// <summary>Seconds since the start of the current hop, and its maximum height in metres.</summary>
    [Runtime] public float timeJump, height;

    public override ZombieModel ZOMBIE_TYPE => ZombieModel.Toad;

    public override float VoicePitch => 0.25f;

    public override float ANGULARSPEED => base.ANGULARSPEED / AirborneFraction;

    protected override bool CatchesFire => false;

    /// <summary>It is so small that flames cover all of it.</summary>
    protected override bool FlamesHurtTrunkOnly => false;

    public override void CacheStateManager() => SetStateManager<ZombieToadStateManager>();

    protected override float GetFuseSeconds(float timeLength) => 0;

    public override bool SetNavigationMaxSpeed(float maxSpeed)
    {
        if (!base.SetNavigationMaxSpeed(maxSpeed / AirborneFraction))
            return false;
        navAgent!.Acceleration = Acceleration;
        return true;
    }

    protected override void ResetForSpawn()
    {
        base.ResetForSpawn();
        hasCroaked = false;
    }

    protected override void StartWalking()
    {
        Move();
        (timeJump, height) = (0, RandomSource.Engine.Range(MinHopHeight, MaxHopHeight));
    }

    /// <summary>Does nothing: the clip hops at its own speed, and the height of the body follows the clip.</summary>
    protected override void MatchStride() { }

    protected override void Walk(float seconds)
    {
        LiftTo(0);
        if (!hasCroaked && Vector3.Distance(Transform.Position, Target.Transform.Position) < CroakDistance)
        {
            hasCroaked = true;
            SoundManager.instance.PlayVoice(EffectID.Toad_Attack, Transform.Position);
        }
        if (IsAtPlayer)
        {
            OnPlayerReached(seconds);
            return;
        }
        UpdateNavigation(forceUpdate: false, seconds, useRigidbody: true);
        float hopSeconds = Math.Max(curve.Keys[^1].X, seconds);
        timeJump = beingFrozen ? Math.Min(timeJump + seconds, hopSeconds) : (timeJump + seconds * animManager!.PlaybackSpeed) % hopSeconds;
        float lift = height * curve.Evaluate(timeJump);
        LiftTo(lift);
        if (lift > 0)
            ResumeNavigation();
        else
            PauseNavigation();
    }

    /// <summary>Starts a new hop, because the toad has come down while it was frozen.</summary>
    public override void UnfreezeZombie()
    {
        bool wasFrozen = beingFrozen;
        base.UnfreezeZombie();
        if (wasFrozen)
            Idle();
    }

    void LiftTo(float lift) => SetHeight((explorer.OrNull()?.Position.Y ?? 0) + lift);

    public override void AttackObstacle(ObstacleBase obs)
    {
        if (obs.State == ObstacleBase.ObstacleState.Down)
            return;
        base.AttackObstacle(obs);
        timeJump = 0;
        LiftTo(0);
    }

    public override void ObstacleDown()
    {
        if (!isDeadAlready)
            stateManager?.UnLockAll();
        base.ObstacleDown();
    }
}
