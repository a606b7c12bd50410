using Morvane.Engine;

namespace QProject;

/// <summary>A fat, slow zombie full of slime. It explodes where it dies, so the player should kill it from afar.</summary>
public class ZombieBoomer : ZombieExplodingKind
{
    /// <summary>
    /// Seconds that it waits at a door before it breaks it by its weight. Otherwise the battle could wait
    /// forever for another zombie to open the door.
    /// </summary>
    const float DoorWaitSeconds = 6;

    float waitedSeconds;

    public override ZombieModel ZOMBIE_TYPE => ZombieModel.Boomer;

    public override float VoicePitch => -0.2f;

    public override void CacheStateManager() => SetStateManager<ZombieBoomerStateManager>();

    /// <summary>A rage delays the explosion by its remaining seconds, so that the player has more time to step back.</summary>
    protected override float GetFuseSeconds(float timeLength) => timeLength + GetSlowMotionSecondsLeft();

    /// <summary>Waits until another zombie has opened the door, because it cannot attack doors.</summary>
    public override void AttackObstacle(ObstacleBase obs)
    {
        if (obs.State == ObstacleBase.ObstacleState.Down)
            return;
        waitedSeconds = 0;
        StopAt(obs);
        Idle();
    }

    protected override void UpdateAttack(ZombieStateManager manager)
    {
        waitedSeconds += Clock.FixedStep * SpeedFactor;
        if (waitedSeconds >= DoorWaitSeconds)
            curObs!.AttackByZombie(curObs.HP);
    }
}
