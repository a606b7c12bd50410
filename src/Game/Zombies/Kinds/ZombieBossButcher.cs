using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>
/// The butcher runs from stall to stall and throws poison. When its armour has broken twice, it howls and charges, and only
/// then can it be hurt while it runs. Its movement is in ZombieBossButcher.Movement.cs.
/// </summary>
public partial class ZombieBossButcher : ZombieWalkingKind
{
    const string Poison = "Prefab/ObjectThrow/Z_Boss_Butcher_Attack_Poison";
    const int NUMBER_OF_POISON = 3;

    /// <summary>Minimum and maximum running speed in metres per second.</summary>
    const float MIN_SPEED = 1.5f, NORMAL_SPEED = 4.5f;

    /// <summary>Acceleration and deceleration of its run, in metres per second squared.</summary>
    const float Accuration = 9;

    /// <summary>Initial speed in metres per second at which it is pushed back when its armour breaks.</summary>
    const float DREW_BACK_SPEED = 2;

    /// <summary>Deceleration while it is pushed back, in metres per second squared.</summary>
    const float DrewBackDrag = 0.25f;

    /// <summary>Metres per second at which it steps back by itself.</summary>
    const float StepBackSpeed = 1.25f;

    /// <summary>Seconds until the first step of a run, and between the following ones.</summary>
    const float FIRST_STEP_TIME = 0.1f, SECOND_STEP_TIME = 0.4f;

    /// <summary>Seconds of the blade's sound before it hits. They are skipped, because the sound starts with the hit.</summary>
    const float SwingSeconds = 0.17f;

    /// <summary>Seconds from its death to the explosion, and until its knife falls.</summary>
    const float TimeBoom = 1.5f, KnifeFallSeconds = 1.75f;

    /// <summary>Distance to the player in metres beyond which the break of its armour knocks it down.</summary>
    const float MinKnockDownDistance = 10;

    /// <summary>Name of the bone that holds what it throws.</summary>
    public string leftHand = "Bip001 L Hand";

    /// <summary>The knife that lies on the ground after its death.</summary>
    public SceneObject? Knife;

    /// <summary>The flasks of poison that it throws.</summary>
    [Runtime] public List<SceneObject> goPoisons = [];

    /// <summary>Index of the next flask.</summary>
    int indexPoison;

    /// <summary>Number of throws in the current series of three.</summary>
    int shootNormalCount;
    AnimAttackType curAttackType = AnimAttackType.Gun1;

    /// <summary>Direction in which it is pushed back by a hit (isDrewBack), or steps back by itself (isMoveBack).</summary>
    Vector3 drewBack;

    /// <summary>Current speed at which it is pushed back.</summary>
    float deltaDrewBack;

    /// <summary>Current running speed.</summary>
    float curSpeed;

    /// <summary>Game time at which the next step of a charge shakes the camera.</summary>
    float nexttimeruneffect;
    bool hasPoison, isDrewBack, isMoveBack, willHowl, playedAnimDead;

    /// <summary>Whether it accelerates. It slows down shortly before it arrives at a stall.</summary>
    bool isSpeedUp;

    /// <summary>Whether the cut scene has shown it in position, so that it does not jump there.</summary>
    bool isInPosition;

    static ButcherPositionManager Arena => ButcherPositionManager.instance;

    ZombieButcherStateManager? Manager => stateManager as ZombieButcherStateManager;

    public override ZombieModel ZOMBIE_TYPE => ZombieModel.Butcher;

    public override BossArmor Armour { get; } = new();

    public override int BossNameTextId => TextId.Butcher;

    public override float AGENT_HEIGHT => 2.75f;

    public override float AGENT_RADIUS => 1.25f;

    public override int AGENT_PRIORITY => 0;

    public override IReadOnlyList<SceneObject?> ThrownObjects => goPoisons;

    public override void CacheStateManager() => SetStateManager<ZombieButcherStateManager>();

    protected override void ResetForSpawn()
    {
        base.ResetForSpawn();
        myRagdollState = RagdollState.None;
        Knife.OrNull()?.SetActive(false);
        GetComponent<Figure>()?.Show("Knife");
        (indexPoison, shootNormalCount, damageCount, invulnerableSeconds, curSpeed) = (0, 0, 0, 0, MIN_SPEED);
        hasPoison = isDrewBack = isMoveBack = willHowl = forceMid = playedAnimDead = false;
        isSpeedUp = firstChooseTarget = true;
    }

    public override void EnterBattle(Gameplay battle, ZombieSpawned spawn, SceneObject? plane)
    {
        CurTargetIndex = CenterStall;
        SetOriginalSpeed(NORMAL_SPEED);
        isInPosition = CutSceneManager.instance.OrNull() is { IsHandingOver: true };
        var entrance = Arena.AppearPos!;
        StartAction(AppearanceType.Jump, entrance.Position, entrance.EulerAngles.Y);
    }

    public override bool StartAction(AppearanceType appType, Vector3 pos, float zombieRotate)
    {
        if (!base.StartAction(appType, pos, zombieRotate))
            return false;
        DestroyPoisons();
        while (goPoisons.Count < NUMBER_OF_POISON && Resources.Template(Poison)?.Create() is { } flask)
        {
            flask.SetActive(false);
            goPoisons.Add(flask);
        }
        PlaySounds((EffectID.ButcherHowl, 0));
        if (isInPosition)
            return true;
        StartRoutine(AppearCamEffect(1));
        PlaySounds((EffectID.ButcherHowl, 2), (EffectID.ButcherKnifeAttack, 3.3f), (EffectID.ButcherKnifeAttack, 3.6f));
        return true;
    }

    protected override void Enter(AppearanceType appType) => Appear(isInPosition ? AnimAppearType.Angry : AnimAppearType.Jump);

    void DestroyPoisons()
    {
        foreach (var flask in goPoisons)
            flask.OrNull()?.Destroy();
        goPoisons.Clear();
    }

    protected override void OnRemoved() => DestroyPoisons();

    IEnumerator<Wait> AppearCamEffect(float time)
    {
        yield return Wait.Seconds(time);
        ShakeGround();
        SoundManager.instance.PlayBossSound(EffectID.TrollStep, Transform.Position);
    }

    static void ShakeGround() => Game.player.OrNull()?.cameraAnim.OrNull()?.PlayCamAnim(CameraAnim.PosCamAnim.ButcherRun);

    void PlaySounds(params ReadOnlySpan<(EffectID Sound, float After)> sounds)
    {
        foreach (var (sound, after) in sounds)
            SoundManager.instance.PlayBossSound(sound, Transform.Position, after);
    }

    /// <summary>Whether it is invulnerable. It is not while it stands, attacks, reacts to a hit, or charges.</summary>
    public override bool isProtected() => Manager is { } manager && manager.currentState switch
    {
        ZombieState.Move => manager.moveType != AnimMoveType.MoveRunAttack,
        ZombieState.Appear or ZombieState.Howl => true,
        _ => false,
    };

    /// <summary>Does nothing: its run clips keep their own speed.</summary>
    protected override void MatchStride() { }

    protected override void Act(ZombieStateManager manager, float seconds)
    {
        if (manager.currentState == ZombieState.Dead)
        {
            UpdateDeath(manager);
            return;
        }
        if (isDeadAlready)
            return;
        UpdateBossState(manager, seconds);
        ChargeAfterTimeout(manager, seconds);
        TracePhase(GetPhase(manager));
        switch (manager.currentState)
        {
            case ZombieState.Attack or ZombieState.Howl:
                RotateTowardsPlayer(seconds, useRigidbody: true);
                break;
            case ZombieState.BeHit when isDrewBack:
                deltaDrewBack = Math.Max(0, deltaDrewBack - DrewBackDrag * seconds);
                MoveBackwards(deltaDrewBack * seconds);
                Stand();
                break;
            default:
                base.Act(manager, seconds);
                break;
        }
    }

    string GetPhase(ZombieStateManager manager)
    {
        if (isMoveBack)
            return "retreat";
        if (manager.currentState == ZombieState.Howl)
            return "howl";
        if (isProtected())
            return "protected";
        if (manager.currentState == ZombieState.Move)
            return "charge";
        return Armour.State == eBossState.HaveArmor ? "armour" : "armour-broken";
    }

    void UpdateBossState(ZombieStateManager manager, float seconds)
    {
        if (Armour.State != eBossState.NoneArmor)
        {
            UpdateArmor(seconds);
            return;
        }
        bool isFar = DistanceToPlayer > MinKnockDownDistance;
        if (!isFar)
            (deltaDrewBack, isDrewBack, drewBack) = (DREW_BACK_SPEED, true, AwayFromPlayer);
        manager.BeHit(ZombiePart.None, isFar ? AnimSkill.Butcher1 : AnimSkill.Butcher2, isExplode: false);
        Armour.Recover(regenerates: true);
        damageCount++;
    }

    // Poison and knife

    void StartAttack(AnimAttackType type, float seconds)
    {
        if (stateManager is not { } manager || manager.IsLock())
            return;
        StopNavigation();
        if (!IsSafeToChangeState())
            return;
        RotateTowardsPlayer(seconds, useRigidbody: false);
        explorer.OrNull()?.SetPose(Transform.Position, Transform.Rotation);
        curAttackType = type;
        manager.Attack(type);
    }

    /// <summary>Throws from a stall: two high throws, then a low one.</summary>
    void ThrowFromStall(float seconds)
    {
        if (stateManager?.IsLock() != false || !IsSafeToChangeState())
            return;
        shootNormalCount = (shootNormalCount + 1) % 3;
        StartAttack(shootNormalCount == 0 ? AnimAttackType.Gun2 : AnimAttackType.Gun1, seconds);
    }

    protected override void LandAttack()
    {
        if (curAttackType is AnimAttackType.Gun1 or AnimAttackType.Gun2)
        {
            PreparePoison();
            ShootPoison();
        }
        else if (curAttackType == AnimAttackType.Knife1)
        {
            PlaySounds((EffectID.ButcherKnifeAttack, -SwingSeconds), (EffectID.ButcherKnifeAttack, 0.35f - SwingSeconds));
            HitPlayer(damage);
        }
    }

    /// <summary>Breaks obstacles at once by running into them.</summary>
    public override void AttackObstacle(ObstacleBase obs) => obs.AttackByZombie(obs.HP);

    void PreparePoison()
    {
        if (hasPoison || indexPoison >= goPoisons.Count || GetComponent<Figure>()?.GetBone(leftHand) is not { } hand)
            return;
        var flask = goPoisons[indexPoison];
        flask.Transform.SetParent(hand, keepWorld: false);
        (flask.Transform.LocalPosition, flask.Transform.LocalRotation) = (Vector3.Zero, Quaternion.Identity);
        flask.GetComponent<OBThrowByZombie>()?.Create(this, Battle.GetHealthStone());
        hasPoison = true;
    }

    void ShootPoison()
    {
        if (!hasPoison)
            return;
        SoundManager.instance.PlayBossSound(EffectID.fire_explosion, Transform.Position);
        if (goPoisons[indexPoison].GetComponent<OBThrowByZombie>() is { } flask)
        {
            flask.damage = damage;
            flask.ZombieThrow(flask.Transform.Position, Target.getTarget().Position + Vector3.UnitY);
        }
        (indexPoison, hasPoison) = ((indexPoison + 1) % goPoisons.Count, false);
    }

    // Hits

    bool CanKillZombieCreep(ZombieBase zombie) =>
        zombie is { livingState: ZombieLivingState.ZOMBIE_LIVING, stateManager.currentState: ZombieState.Move or ZombieState.Attack }
        && Manager is { currentState: ZombieState.Move, moveType: not AnimMoveType.MoveWalk1 };

    /// <summary>Called when another zombie has got in its way. Kills that zombie if the butcher is running.</summary>
    public void OnEnterZombie(ZombieBase zombie)
    {
        if (zombie != this && CanKillZombieCreep(zombie))
            zombie.BeHitSkill(new HitInfo
            {
                Damage = HitInfo.DeadlyDamage, Point = Transform.Position, Direction = zombie.Transform.Position + Vector3.UnitY - Transform.Position,
                Skill = AnimSkill.Fire, IsRagdoll = true, IsByBoss = true,
            });
    }

    protected override void UpdateDeath(ZombieStateManager manager)
    {
        if (playedAnimDead)
            return;
        (playedAnimDead, manager.prevState) = (true, ZombieState.Dead);
        StopNavigation();
        SetAnimationSpeed(1);
        EndBoss(TimeBoom, dropsGiftsLater: true);
        StartRoutine(ActiveKnife());
    }

    IEnumerator<Wait> ActiveKnife()
    {
        yield return Wait.Seconds(KnifeFallSeconds);
        if (Knife.OrNull() is not { } knife)
            yield break;
        GetComponent<Figure>()?.Hide("Knife");
        knife.Transform.SetParent(null);
        knife.Transform.Position = Transform.Position;
        knife.SetActive(true);
    }
}
