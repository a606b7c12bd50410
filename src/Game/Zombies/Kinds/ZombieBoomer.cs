namespace QProject;

/// <summary>Fat, slow and full of slime: it bursts where it falls, best far away.</summary>
public sealed class ZombieBoomer : ZombieExplodingKind
{
    public override ZombieModel ZOMBIE_TYPE => ZombieModel.Boomer;

    public override void CacheStateManager() => SetStateManager<ZombieBoomerStateManager>();

    /// <summary>A slow motion gives the player as much longer to step back.</summary>
    protected override float Fuse(float timeLength) => timeLength + RestOfRage();

    /// <summary>It has no hands for doors: it waits until somebody else has opened.</summary>
    public override void AttackObstacle(ObstacleBase obs)
    {
        if (obs.State == ObstacleBase.ObstacleState.Down)
            return;
        StopAt(obs);
        Idle();
    }

    protected override void StrikeObstacle(ZombieStateManager manager) { }
}
