using Morvane.Engine;

namespace QProject;

/// <summary>
/// The troll comes along one of two routes. It is invulnerable until it arrives: it howls for servants, runs up, and
/// attacks. Then it prepares a charged attack, which only hits on its swollen arm can prevent. If they do, it flees, and
/// comes back on the other route with new armour.
/// </summary>
public partial class ZombieTroll : ZombieOnRoute
{
    /// <summary>Fraction of the route at which it howls.</summary>
    const float HowlRouteFraction = 0.4f;

    /// <summary>
    /// Speed for running up and fleeing, and for sliding back when its armour breaks, as factors on its walking speed.
    /// </summary>
    const float ChargeSpeedFactor = 3, SlideSpeedFactor = 2;

    /// <summary>Seconds that it prepares the charged attack, and that it stays away.</summary>
    const float ChargeSeconds = 4, AwaySeconds = 3;

    /// <summary>Seconds from the start of its howl to the sound.</summary>
    const float HowlDelay = 0.5f;

    /// <summary>Where its attacks hit the ground, and where the howl comes from.</summary>
    public Transform? positionBossTrollAttack;

    /// <summary>Effects while it prepares the charged attack, and when it stops.</summary>
    public SceneObject? effectIncrease, effectIncreaseEnd;

    SoundPlayer? trollIncrease;

    /// <summary>Whether its death has been handled, and whether it has called servants while it flees.</summary>
    bool playedAnimDead, howlBack;

    /// <summary>Seconds for which it has stayed away.</summary>
    float timeResetRoute;

    [Runtime] public int currentRoute;

    /// <summary>Health lost by hits on its right arm since its last hit reaction.</summary>
    [Runtime] public float damageAimTake;

    /// <summary>Seconds for which it has been preparing the charged attack.</summary>
    [Runtime] public float timeIncrease;

    public override ZombieModel ZOMBIE_TYPE => ZombieModel.Troll;

    public override BossArmor Armour { get; } = new();

    public override int BossNameTextId => TextId.BruteZombie;

    /// <summary>The rest of the route, because its arms reach the player from there.</summary>
    protected override float DistanceToAttackRange => route is { isValid: true } validRoute ? (1 - routeFactor) * validRoute.GetLength() : 0;

    public override void CacheStateManager() => SetStateManager<ZombieTrollStateManager>();

    public override bool isProtected() => stateManager?.currentState is ZombieState.Move or ZombieState.Run or ZombieState.Howl;

    public void SetRoute(int index) => (currentRoute, route) = (index, TrollRouteManager.instance.GetRoute(index));

    protected override void ResetForSpawn()
    {
        base.ResetForSpawn();
        (playedAnimDead, damageAimTake, timeIncrease, timeResetRoute) = (false, 0, 0, 0);
        StopEffectIncrease();
        effectIncreaseEnd.OrNull()?.SetActive(false);
        StartApproach(routeIndex: 0);
    }

    void StartApproach(int routeIndex)
    {
        (targetReached, howlBack) = (false, false);
        SetRoute(routeIndex);
        Armour.Begin(armor);
        TracePhase("protected");
    }

    protected override void Act(ZombieStateManager manager, float seconds)
    {
        if (!isDeadAlready)
            UpdateBossState(manager, seconds);
        animManager?.SetStride(animManager.curMoveSpeed);       // each movement clip starts at its own speed
        switch (manager.currentState)
        {
            case ZombieState.Idle when targetReached && routeFactor <= 0:
                StayAway(manager, seconds);
                break;
            case ZombieState.Idle when targetReached && routeFactor < 1:
                manager.Run();                      // it was pushed back when its armour broke
                break;
            case ZombieState.Howl:
                manager.Run();
                break;
            case ZombieState.Run:
                TracePhase("charge");
                FollowRoute(seconds * moveSpeed * ChargeSpeedFactor);
                if (routeFactor >= 1)
                    manager.WaitingToAttack();
                break;
            case ZombieState.WaitingToAttack:
                TracePhase(Armour.State == eBossState.HaveArmor ? "armour" : "armour-broken");
                targetReached = true;
                Idle();
                break;
            case ZombieState.Increase:
                UpdateCharge(manager, seconds);
                break;
            case ZombieState.BeHit:
                (damageAimTake, timeIncrease) = (0, 0);
                StopSound();
                StopEffectIncrease();
                FollowRoute(-seconds * moveSpeed * SlideSpeedFactor);
                break;
            case ZombieState.PowFail or ZombieState.HowlBack:
                (damageAimTake, timeIncrease) = (0, 0);
                manager.MoveBack();
                break;
            case ZombieState.PowHit:
                timeIncrease = 0;
                break;
            case ZombieState.MoveBack:
                Flee(manager, seconds);
                break;
            default:
                base.Act(manager, seconds);
                break;
        }
    }

    protected override void Advance(float seconds)
    {
        FollowRoute(seconds * moveSpeed);
        if (routeFactor < HowlRouteFraction || stateManager!.IsLock())
            return;
        stateManager.Howl();
        CallServants();
    }

    void CallServants()
    {
        TracePhase("howl");
        Game.player.OrNull()?.cameraAnim.OrNull()?.PlayCamAnim(CameraAnim.PosCamAnim.TrollHowl);
        ControlEffectObject.instance.TrollHowl((positionBossTrollAttack ?? Transform).Position);
        Battle.TrollCallServant();
        SoundManager.instance.PlayBossSound(EffectID.TrollHowl, Transform.Position, HowlDelay);
    }

    void UpdateBossState(ZombieStateManager manager, float seconds)
    {
        Armour.WearDown(seconds);
        if (Armour.State != eBossState.NoneArmor)
            return;
        manager.BeHit(ZombiePart.None, AnimSkill.Fire, isExplode: false);
        SoundManager.instance.PlayBossSound(EffectID.TrollBehit, Transform.Position);
        Armour.Recover(regenerates: false);
        TracePhase("armour-broken");
    }

    void UpdateCharge(ZombieStateManager manager, float seconds)
    {
        trollIncrease ??= SoundManager.instance.PlayAudio2DHaveControl(QUtil.GetPathEffByID(EffectID.TrollIncrease), isExclusive: true);
        TracePhase("gathers-strength");
        timeIncrease += seconds * SpeedFactor;
        if (damageAimTake >= rightAimBoss)
        {
            if (manager.IsLock())
                return;                             // it cannot be interrupted until its fist is up
            SoundManager.instance.PlayBossSound(EffectID.TrollBehit, Transform.Position);
            manager.PowFail();
            TracePhase("strength-broken");
        }
        else if (timeIncrease >= ChargeSeconds)
        {
            manager.PowHit();
            TracePhase("great-blow");
        }
        else
            return;
        StopSound();
    }

    void StopSound()
    {
        trollIncrease?.Stop();
        trollIncrease = null;
    }

    void Flee(ZombieStateManager manager, float seconds)
    {
        TracePhase("retreat");
        FollowRoute(-seconds * moveSpeed * ChargeSpeedFactor);
        if (routeFactor <= 0)
        {
            Idle();
            return;
        }
        manager.MoveBack();
        if (routeFactor > HowlRouteFraction || howlBack || isDeadAlready)
            return;
        howlBack = true;
        manager.HowlBack();
        CallServants();
    }

    void StayAway(ZombieStateManager manager, float seconds)
    {
        timeResetRoute += seconds * SpeedFactor;
        if (timeResetRoute < AwaySeconds)
            return;
        timeResetRoute = 0;
        StartApproach((currentRoute + 1) % 2);
        manager.ResetRoute();
    }

    protected override void UpdateDeath(ZombieStateManager manager)
    {
        StopSound();
        if (playedAnimDead)
            return;
        (playedAnimDead, manager.prevState) = (true, ZombieState.Dead);
        StopEffectIncrease();
        SetAnimationSpeed(1);
        EndBoss();
    }

    public override void BeHit(in HitInfo hit)
    {
        int loss = HurtBoss(hit);
        if (hit.Part is ZombiePart.RightArmUpper or ZombiePart.RightArmBelow)
            damageAimTake += loss;
    }

    public override void BeHitSkill(in HitInfo hit)
    {
        bool wasAlive = !isDeadAlready;
        base.BeHitSkill(hit);
        if (wasAlive && isDeadAlready)
            RewardKill();
    }

    /// <summary>Called when its fist comes down.</summary>
    protected override void LandAttack()
    {
        TracePhase("strike");
        stateManager!.attackType = AnimAttackType.RightHandUp;
        base.LandAttack();
        ControlEffectObject.instance.BossTrollAttack((positionBossTrollAttack ?? Transform).Position);
        SoundManager.instance.PlayBossSound(EffectID.TrollAttackFinish, Transform.Position);
    }

    protected override void LandChargedAttack()
    {
        stateManager!.attackType = AnimAttackType.RightHandDown;
        HitPlayer(damage * 2);
        ControlEffectObject.instance.BossTrollPowAttack((positionBossTrollAttack ?? Transform).Position);
        SoundManager.instance.PlayBossSound(EffectID.TrollPowAttackFinish, Transform.Position);
    }

    /// <summary>Called by the clip whenever it starts again, even while it continues below the following clips.</summary>
    [Message]
    public void PlayEffectIncrease()
    {
        if (stateManager?.currentState != ZombieState.Increase)
            return;
        effectIncrease.OrNull()?.SetActive(true);
        effectIncreaseEnd.OrNull()?.SetActive(false);
    }

    [Message]
    public void StopEffectIncrease()
    {
        if (effectIncrease.OrNull() is not { ActiveSelf: true } effect)
            return;
        effect.SetActive(false);
        effectIncreaseEnd.OrNull()?.SetActive(true);
    }

    protected override void OnDisabled() => StopSound();
}
