using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>Hops up to the player, which no hit stops, and bursts.</summary>
public class ZombieToad : ZombieExplodingKind
{
    const float Lowest = 0.5f, Highest = 1.5f;

    /// <summary>Metres from the player at which it gives itself away: it bursts without another warning.</summary>
    const float CallsWithin = 5;

    bool hasCalled;

    /// <summary>It is as fast as its hop at once.</summary>
    const float Acceleration = 1010;

    /// <summary>It gets on and turns only in the air, for this share of the time, and is as much faster there.</summary>
    const float InAir = 0.57f;

    /// <summary>The share of a hop's height over the seconds of a hop.</summary>
    public Curve curve = new();

    [Runtime] public float timeJump, height;

    public override ZombieModel ZOMBIE_TYPE => ZombieModel.Toad;

    public override float VoicePitch => 0.25f;

    public override float ANGULARSPEED => base.ANGULARSPEED / InAir;

    protected override bool CatchesFire => false;

    /// <summary>It is so small that flames wrap all of it.</summary>
    protected override bool FlamesHurtTrunkOnly => false;

    public override void CacheStateManager() => SetStateManager<ZombieToadStateManager>();

    protected override float Fuse(float timeLength) => 0;

    public override bool SetNavigationMaxSpeed(float maxSpeed)
    {
        if (!base.SetNavigationMaxSpeed(maxSpeed / InAir))
            return false;
        navAgent!.Acceleration = Acceleration;
        return true;
    }

    protected override void BeginLife()
    {
        base.BeginLife();
        hasCalled = false;
    }

    protected override void BeginWalking()
    {
        Move();
        (timeJump, height) = (0, RandomSource.Engine.Range(Lowest, Highest));
    }

    /// <summary>The clip hops at its own pace, and the body rises with it.</summary>
    protected override void MatchStride() { }

    protected override void Walk(float step)
    {
        LiftTo(0);
        if (!hasCalled && Vector3.Distance(Transform.Position, Target.Transform.Position) < CallsWithin)
        {
            hasCalled = true;
            SoundManager.instance.PlayVoice(EffectID.Toad_Attack, Transform.Position);
        }
        if (IsAtPlayer)
        {
            OnPlayerReached(step);
            return;
        }
        UpdateNavigation(false, step, true);
        float hop = Math.Max(curve.Keys[^1].X, step);
        timeJump = beingFrozen ? Math.Min(timeJump + step, hop) : (timeJump + step * animManager!.Pace) % hop;
        float lift = height * curve.At(timeJump);
        LiftTo(lift);
        if (lift > 0)
            ResumeNavigation();
        else
            PauseNavigation();
    }

    /// <summary>In ice it has come down: it begins another hop.</summary>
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
