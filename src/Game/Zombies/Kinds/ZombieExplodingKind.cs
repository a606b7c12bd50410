using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>A kind that tries to explode next to the player. However it dies, it ends in the same explosion.</summary>
public abstract class ZombieExplodingKind : ZombieWalkingKind
{
    const int PreloadedBlasts = 5;

    /// <summary>Metres from its centre to its skin, which reaches the player first.</summary>
    public float alphaDistance;

    /// <summary>Distance to the player in metres within which the explosion hurts.</summary>
    public float rangeExplore = 3;

    /// <summary>Path of the explosion's effect.</summary>
    public string boomExplore = "";

    /// <summary>Effect that plays from the start of its death to the explosion.</summary>
    public Effect? EffBeginDead;

    SoundPlayer? fuseSound;

    public override float AGENT_HEIGHT => 0.5f;

    public override float AGENT_RADIUS => 0.4f;

    public override int AGENT_PRIORITY => 40;

    protected override float DistanceToAttackRange => base.DistanceToAttackRange - alphaDistance;

    protected override void OnCreated()
    {
        if (boomExplore != "")
            EffectPoolManager.instance.InitOneTime(boomExplore, PreloadedBlasts);
    }

    protected override void ResetForSpawn()
    {
        base.ResetForSpawn();
        SetMoveSpeed(1);
        EffBeginDead.OrNull()?.SceneObject.SetActive(false);
    }

    public override void ChooseDestination() => navAgent?.Destination = OriginalDestination();

    protected override void Decide(ZombieStateManager manager, float seconds)
    {
        if (IsAtPlayer)
            OnPlayerReached(seconds);
        else
            base.Decide(manager, seconds);
    }

    public override void OnPlayerReached(float seconds)
    {
        if (StandBeforePlayer(seconds))
            DieWithoutReward();
    }

    protected override void UpdateDeath(ZombieStateManager manager)
    {
        LeaveObstacle();
        if (manager.prevState != ZombieState.Dead)
        {
            StopNavigation();
            manager.prevState = ZombieState.Dead;
        }
        TryBurst();
    }

    /// <summary>Returns the seconds between the start of its death and the explosion.</summary>
    /// <param name="timeLength">Seconds of the death animation.</param>
    protected abstract float GetFuseSeconds(float timeLength);

    [Message]
    public override void DeadDone(float timeLength)
    {
        if (livingState != ZombieLivingState.ZOMBIE_DYING)
            return;
        timeDestroying = timeLength;
        StartRoutine(AutoDestroy(GetFuseSeconds(timeLength)));
    }

    IEnumerator<Wait> AutoDestroy(float delaySeconds)
    {
        EffBeginDead.OrNull()?.SceneObject.SetActive(true);
        if (delaySeconds > 0)
            PlayFuseSound();
        yield return Wait.Seconds(delaySeconds);
        Despawn();
    }

    /// <summary>Plays a sound until it explodes, which a shot can bring forward.</summary>
    void PlayFuseSound()
    {
        fuseSound ??= AddComponent<SoundPlayer>();
        (fuseSound.Sound, fuseSound.Group, fuseSound.IsPositional) = (Resources.Sound(QUtil.GetPathEffByID(EffectID.Boomer_Fuse)), SoundGroup.Voices, true);
        fuseSound.FullVolumeDistance = SoundManager.VoicesReach;
        fuseSound.Play();
    }

    public override void Despawn()
    {
        if (isDespawned)
            return;
        fuseSound.OrNull()?.Stop();
        EffectPoolManager.instance.SpawnEff(boomExplore, Transform.Position);
        if (Vector3.Distance(Transform.Position, Target.Transform.Position) <= rangeExplore)
            Game.player.OrNull()?.BeHit(damage, ZOMBIE_TYPE, this);
        base.Despawn();
    }
}
