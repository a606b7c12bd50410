using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>A kind that wants to burst beside the player. However it dies, it ends in the same blast.</summary>
public abstract class ZombieExplodingKind : ZombieWalkingKind
{
    const int BlastsReady = 5;

    /// <summary>How much nearer than its middle its skin is to the player.</summary>
    public float alphaDistance;

    /// <summary>Metres from the player's stand within which the blast hurts.</summary>
    public float rangeExplore = 3;

    /// <summary>What the blast looks like.</summary>
    public string boomExplore = "";

    /// <summary>Plays from the end of its death to the blast.</summary>
    public Effect? EffBeginDead;

    SoundPlayer? swelling;

    public override float AGENT_HEIGHT => 0.5f;

    public override float AGENT_RADIUS => 0.4f;

    public override int AGENT_PRIORITY => 40;

    protected override float WayToPlayer => base.WayToPlayer - alphaDistance;

    protected override void OnCreated()
    {
        if (boomExplore != "")
            EffectPoolManager.instance.InitOneTime(boomExplore, BlastsReady);
    }

    protected override void BeginLife()
    {
        base.BeginLife();
        SetMoveSpeed(1);
        EffBeginDead.OrNull()?.SceneObject.SetActive(false);
    }

    public override void ChooseDestination() => navAgent?.Destination = OriginalDestination();

    protected override void Decide(ZombieStateManager manager, float step)
    {
        if (IsAtPlayer)
            OnPlayerReached(step);
        else
            base.Decide(manager, step);
    }

    public override void OnPlayerReached(float step)
    {
        if (StandBeforePlayer(step))
            DieUnkilled();
    }

    protected override void Fall(ZombieStateManager manager)
    {
        LeaveObstacle();
        if (manager.prevState != ZombieState.Dead)
        {
            StopNavigation();
            manager.prevState = ZombieState.Dead;
        }
        BurstAtOnce();
    }

    /// <summary>Seconds between the begin of its death and the blast.</summary>
    /// <param name="timeLength">How long the death can be watched.</param>
    protected abstract float Fuse(float timeLength);

    [Message]
    public override void DeadDone(float timeLength)
    {
        if (livingState != ZombieLivingState.ZOMBIE_DYING)
            return;
        timeDestroying = timeLength;
        StartRoutine(AutoDestroy(Fuse(timeLength)));
    }

    IEnumerator<Wait> AutoDestroy(float time)
    {
        EffBeginDead.OrNull()?.SceneObject.SetActive(true);
        if (time > 0)
            Swell();
        yield return Wait.Seconds(time);
        Despawn();
    }

    /// <summary>Heard until he bursts, which a shot may bring forward.</summary>
    void Swell()
    {
        swelling ??= AddComponent<SoundPlayer>();
        (swelling.Sound, swelling.Group, swelling.IsPlaced) = (Resources.Sound(QUtil.GetPathEffByID(EffectID.Boomer_Fuse)), SoundGroup.Voices, true);
        swelling.Reach = SoundManager.VoicesReach;
        swelling.Play();
    }

    public override void Despawn()
    {
        if (isDespawned)
            return;
        swelling.OrNull()?.Stop();
        EffectPoolManager.instance.SpawnEff(boomExplore, Transform.Position);
        if (Vector3.Distance(Transform.Position, Target.Transform.Position) <= rangeExplore)
            Game.player.OrNull()?.BeHit(damage, ZOMBIE_TYPE, this);
        base.Despawn();
    }
}
