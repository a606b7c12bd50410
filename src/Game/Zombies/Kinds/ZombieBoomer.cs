using Morvane.Engine;

namespace QProject;

/// <summary>Fat, slow and full of slime: it bursts where it falls, best far away.</summary>
public class ZombieBoomer : ZombieExplodingKind
{
    /// <summary>Seconds before a door until its weight opens it: perhaps nobody else comes by, and the battle would wait for ever.</summary>
    const float Patience = 6;

    float waited;

    public override ZombieModel ZOMBIE_TYPE => ZombieModel.Boomer;

    public override float VoicePitch => -0.2f;

    public override void CacheStateManager() => SetStateManager<ZombieBoomerStateManager>();

    /// <summary>A slow motion gives the player as much longer to step back.</summary>
    protected override float Fuse(float timeLength) => timeLength + RestOfRage();

    /// <summary>It has no hands for doors: it waits until somebody else has opened.</summary>
    public override void AttackObstacle(ObstacleBase obs)
    {
        if (obs.State == ObstacleBase.ObstacleState.Down)
            return;
        waited = 0;
        StopAt(obs);
        Idle();
    }

    protected override void StrikeObstacle(ZombieStateManager manager)
    {
        waited += Clock.FixedStep * Slowness;
        if (waited >= Patience)
            curObs!.AttackByZombie(curObs.HP);
    }
}
