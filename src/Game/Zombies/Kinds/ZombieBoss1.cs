using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>
/// Rocky, a giant of concrete. It walks up to the player to attack, and stops on the way to throw stones that can be shot
/// down. Its armour regenerates each time it has broken.
/// </summary>
public class ZombieBoss1 : ZombieWalkingKind
{
    const string Stone = "Prefab/ObjectThrow/Zombie@Z_Boss_0001_Attack_ThowStone_0001";
    const string RightHand = "Bip001 R Hand";
    const int StoneCount = 2;

    /// <summary>Metres per second at which it is pushed back when its armour breaks, and the deceleration.</summary>
    const float DrewBackSpeed = 2, DrewBackDrag = 1 / 7f;

    /// <summary>The stones that it holds and throws.</summary>
    [Runtime] public List<SceneObject> stones = [];
    [Runtime] public int indexStone;

    /// <summary>Current speed at which it is pushed back, in metres per second.</summary>
    [Runtime] public float deltaDrewBack;

    /// <summary>Direction in which it is pushed back: the one in which the player is facing.</summary>
    [Runtime] public Vector3 drewBack;

    /// <summary>Whether it holds a stone.</summary>
    [Runtime] public bool hasStone;

    /// <summary>
    /// Whether it has already released the stone of the current throw. It takes the next stone only for the next throw.
    /// </summary>
    bool hasReleasedStone;

    /// <summary>Whether it stands at a fence, which stops it from being pushed back.</summary>
    [Runtime] public bool EnterCollider;

    bool playedAnimDead;

    public override ZombieModel ZOMBIE_TYPE => ZombieModel.Rocky;

    public override BossArmor Armour { get; } = new();

    public override float AGENT_HEIGHT => 3.3f;

    public override float AGENT_RADIUS => 2.5f;

    public override int AGENT_PRIORITY => 0;

    protected override float MOVE_DELAY_PERIOD => 1;

    protected override float DistanceToAttackRange => base.DistanceToAttackRange - AGENT_RADIUS;

    public override IReadOnlyList<SceneObject?> ThrownObjects => stones;

    OBThrowByZombie? CurrentStone => indexStone < stones.Count ? stones[indexStone].GetComponent<OBThrowByZombie>() : null;

    public override void CacheStateManager() => SetStateManager<ZombieBossStateManager>();

    public override void ChooseDestination() => navAgent?.Destination = OriginalDestination();

    protected override void ResetForSpawn()
    {
        base.ResetForSpawn();
        (giftDropEnabled, myRagdollState) = (false, RagdollState.None);     // its gifts appear when the smoke has cleared
        (playedAnimDead, hasStone, hasReleasedStone, EnterCollider, indexStone) = (false, false, false, false, 0);
    }

    public override bool StartAction(AppearanceType appType, Vector3 pos, float zombieRotate)
    {
        if (!base.StartAction(appType, pos, zombieRotate))
            return false;
        DestroyStones();
        while (stones.Count < StoneCount && Resources.Template(Stone)?.Create() is { } stone)
        {
            stone.SetActive(false);
            stones.Add(stone);
        }
        SoundManager.instance.PlayBossSound(EffectID.Rocky_Howl, Transform.Position);
        return true;
    }

    protected override void LandAttack()
    {
        base.LandAttack();
        SoundManager.instance.PlayBossSound(EffectID.Rocky_Fist, Transform.Position);
    }

    void DestroyStones()
    {
        foreach (var stone in stones)
            stone.OrNull()?.Destroy();
        stones.Clear();
    }

    protected override void OnRemoved() => DestroyStones();

    protected override void Act(ZombieStateManager manager, float seconds)
    {
        if (!isDeadAlready)
        {
            UpdateBossState(manager, seconds);
            TracePhase(manager.currentState switch
            {
                ZombieState.Throw => "throw",
                ZombieState.Attack => "strike",
                _ => Armour.State == eBossState.HaveArmor ? "armour" : "armour-broken",
            });
        }
        hasReleasedStone &= manager.currentState == ZombieState.Throw;
        switch (manager.currentState)
        {
            case ZombieState.Idle:
                deltaDrewBack = DrewBackSpeed;
                if (manager.prevState == ZombieState.Throw)
                {
                    (moveDelay, manager.prevState) = (0, ZombieState.Idle);
                    ResumeNavigation();
                }
                base.Act(manager, seconds);
                break;
            case ZombieState.BeHit:
                BreakStone();
                if (!EnterCollider)
                    SlideBack(seconds * SpeedFactor);
                base.Act(manager, seconds);
                break;
            case ZombieState.Throw:
                GrabStone();
                RotateTowardsPlayer(seconds, useRigidbody: true);
                PauseNavigation();
                break;
            default:
                base.Act(manager, seconds);
                break;
        }
    }

    void UpdateBossState(ZombieStateManager manager, float seconds)
    {
        if (Armour.State != eBossState.NoneArmor)
        {
            UpdateArmor(seconds);
            return;
        }
        manager.BeHit(ZombiePart.None, AnimSkill.Fire, isExplode: false);
        drewBack = (PlayerObject?.Transform.Forward ?? Vector3.Zero) with { Y = 0 };
        Armour.Recover(regenerates: true);
    }

    void SlideBack(float seconds)
    {
        deltaDrewBack = Math.Max(0, deltaDrewBack - seconds * DrewBackDrag);
        if (explorer.OrNull() is not { } currentExplorer)
            return;
        var nextPosition = currentExplorer.Position + drewBack * (deltaDrewBack * seconds);
        if (!NavigationGrid.FindNearest(nextPosition, MaxOffMesh, out var position))
            return;                                 // off the floor it would find no path back
        currentExplorer.Position = position;
        UpdateNavigation(forceUpdate: true, seconds, useRigidbody: true);
    }

    void GrabStone()
    {
        if (hasStone || hasReleasedStone || CurrentStone is not { } stone || GetComponent<Figure>()?.GetBone(RightHand) is not { } hand)
            return;
        stone.Transform.SetParent(hand, keepWorld: false);
        (stone.Transform.LocalPosition, stone.Transform.LocalRotation, stone.Transform.LocalScale) = (Vector3.Zero, Quaternion.Identity, Vector3.One);
        stone.Create(this, Battle.GetHealthStone());
        hasStone = true;
    }

    /// <summary>Called when the stone leaves its hand.</summary>
    protected override void ReleaseThrownObject()
    {
        stateManager?.UnLockAll();
        if (hasStone && CurrentStone is { } stone)
        {
            stone.damage = damage;
            stone.ZombieThrow(stone.Transform.Position, Target.Transform.Position + Vector3.UnitY);
        }
        (hasStone, hasReleasedStone) = (false, true);
        if (stones.Count > 0)
            indexStone = (indexStone + 1) % stones.Count;
    }

    /// <summary>Breaks the stone in its hand, because it will not be thrown any more.</summary>
    void BreakStone()
    {
        if (hasStone)
            CurrentStone?.DeadImmediate();
        hasStone = false;
    }

    protected override void UpdateDeath(ZombieStateManager manager)
    {
        if (playedAnimDead)
            return;
        (playedAnimDead, manager.prevState) = (true, ZombieState.Dead);
        LeaveObstacle();
        StopNavigation();
        SetAnimationSpeed(1);
        BreakStone();
        EndBoss(dropsGiftsLater: true);
    }

    /// <summary>Does nothing, because continuous damage by fire and ice does not affect concrete.</summary>
    public override void ReduceHPBySkill(AnimSkill skill, int damage) { }

    protected override void OnCollisionBegan(Collision collision) => EnterCollider |= IsFence(collision);

    protected override void OnCollisionEnded(Collision collision) => EnterCollider &= !IsFence(collision);

    static bool IsFence(Collision collision) => collision.SceneObject.Layer == (int)QLayer.Fence;
}
