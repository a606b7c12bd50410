using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>
/// The base class of all zombies and bosses. Instances are pooled: <see cref="Init"/> prepares one for each spawn, and it
/// returns to the pool after its death. The callbacks of the subclass drive it. Each file of this class has one task:
/// ZombieBase.cs holds the life cycle, the others actions, scripts, speed, body, hit tests, damage and death.
/// </summary>
public abstract partial class ZombieBase : Component
{
    /// <summary>Seconds for which bonus zombies of the fight at home are invulnerable.</summary>
    public const float IMMORTAL_TIME = 4;

    static readonly PerRun<int> nextId = new(() => 0);

    /// <summary>The next <see cref="uuid"/>.</summary>
    public static int curZombieId { get => nextId.Value; set => nextId.Value = value; }

    // Identity
    /// <summary>Number of this spawn. A reused zombie gets a new one.</summary>
    [Runtime] public int uuid;
    [Runtime] public ZombieRecord zombieConfig;
    [Runtime] public ZombieStateManager? stateManager { get; set; }
    [Runtime] public AnimationManager? animManager;
    public ZombieEquipment? zombieEquipment;
    public ZombieSbApEffControl? zombieSbApEffControl;

    // Hit points. Parts that cannot be lost have the maximum value.
    [Runtime] public int totalHP { get; set; }
    [Runtime] public int curTotalHP { get; set; }
    [Runtime] public int curHeadHP { get; set; }
    [Runtime] public int curBodyHP { get; set; }
    [Runtime] public int curLArmHP { get; set; }
    [Runtime] public int curRArmHP { get; set; }
    [Runtime] public int curLLegHP { get; set; }
    [Runtime] public int curRLegHP { get; set; }

    /// <summary>Number of lost limbs. The third one is deadly.</summary>
    [Runtime] public int numOfDeadPart;

    // Combat stats
    [Runtime] public int damage { get; set; }
    [Runtime] public float moveSpeed { get; set; }

    /// <summary>Milliseconds between two attacks.</summary>
    [Runtime] public int attackSpeed { get; set; }
    [Runtime] public int armor { get; set; }

    /// <summary>Armour points that grow back per second.</summary>
    [Runtime] public float speedRegenArmor { get; set; }

    /// <summary>Damage to the right arm that interrupts the troll's charged attack.</summary>
    [Runtime] public float rightAimBoss { get; set; }

    // Life cycle
    [Runtime] public ZombieLivingState livingState;
    [Runtime] public InitState initZombieState;
    [Runtime] public bool isStartedAction, isDeadAlready, isDespawned, isDestroying;

    /// <summary>Whether a death that had no effect was repeated. That happens once per spawn.</summary>
    [Runtime] public bool ForceDead;

    /// <summary>Whether the entrance was requested too early and has to be repeated.</summary>
    [Runtime] public bool willStartAction;

    /// <summary>Duration in seconds of the death animation or of the ragdoll's fall. The body is removed after that.</summary>
    [Runtime] public float timeDestroying;

    /// <summary>Game time of its death, 0 while it lives.</summary>
    [Runtime] public float timeDead;

    // The entrance, and the battle's settings for it
    [Runtime] public AppearanceType zombieAppType;
    [Runtime] public Vector3 zombieStartPos;

    /// <summary>Direction in which it faces at its entrance, in degrees.</summary>
    [Runtime] public float zombieRotateY;

    /// <summary>Whether it may throw right after its entrance, from any distance.</summary>
    [Runtime] public bool attackAfterAppear;

    /// <summary>Points for its kill in modes with a score.</summary>
    [Runtime] public int baseScore;

    /// <summary>Whether it is a bonus zombie of the fight at home, which does not walk.</summary>
    [Runtime] public bool isARBonus;

    /// <summary>Seconds for which a bonus zombie is still invulnerable.</summary>
    [Runtime] public float immortal_Timer;

    /// <summary>Whether the current lightning has already hit it.</summary>
    [Runtime] public bool lighting { get; set; }

    public event Action? OnZombieDie;

    /// <summary>Raised when the zombie despawns.</summary>
    public event Action? OnZombieDestroyed;
    public event Action? OnZombieInit;
    public event Action? OnMissPartChange;

    public abstract ZombieModel ZOMBIE_TYPE { get; }

    /// <summary>Objects thrown by a boss that can be shot down.</summary>
    public virtual IReadOnlyList<SceneObject?> ThrownObjects => [];

    /// <summary>Gives the zombie its state manager.</summary>
    public abstract void CacheStateManager();

    public bool IsInitialized() => !isDespawned && initZombieState == InitState.INIT_END;

    public ZombieModel GetZombieType() => ZOMBIE_TYPE;

    /// <summary>Prepares the zombie for a new spawn. The health from the table is multiplied by the battle's factor.</summary>
    public virtual void Init(int zombieid, float biasHealth)
    {
        fastColliders = [.. GetComponentsInChildren<FastCollider>(includeInactive: true)];
        zombieEquipment ??= GetComponent<ZombieEquipment>();
        zombieSbApEffControl ??= GetComponent<ZombieSbApEffControl>();
        livingState = ZombieLivingState.ZOMBIE_INITIALIZING;
        uuid = curZombieId++;
        StopRoutine(nameof(DestroyedMe));           // left over from the last spawn
        willStartAction = isStartedAction = isDeadAlready = isDespawned = isDestroying = false;
        beingSlow = isDeadByIceExplosion = isDeadImmediate = isHeadshot = isKillReported = false;
        zombieConfig = Game.GetConfigZombie().GetZombieRecord(zombieid)
            ?? throw new ArgumentOutOfRangeException(nameof(zombieid), zombieid, "There is no such zombie.");
        InitStats(zombieConfig, biasHealth);
        OwnCollider?.Enabled = false;
        _beHitPart.Clear();
        initZombieState = InitState.INIT_STEP_BASE_1;
        (onFireTime, onFireDamage, currentflame) = (-1, 0, null);
        if (SceneObject.ActiveInHierarchy && isDead())
            Log.Error("Zombie configuration error: dead at birth");
    }

    void InitStats(ZombieRecord row, float healthFactor)
    {
        totalHP = curTotalHP = GetScaledHealth(row.totalHP, healthFactor);
        curHeadHP = GetScaledHealth(row.headHP, healthFactor);
        curBodyHP = GetScaledHealth(row.bodyHP, healthFactor);
        curLArmHP = GetScaledHealth(row.lArmHP, healthFactor);
        curRArmHP = GetScaledHealth(row.rArmHP, healthFactor);
        curLLegHP = GetScaledHealth(row.lLegHP, healthFactor);
        curRLegHP = GetScaledHealth(row.rLegHP, healthFactor);
        numOfDeadPart = 0;
        (damage, attackSpeed, armor) = (row.damage, row.attackSpeed, row.armor);
        (speedRegenArmor, rightAimBoss, moveSpeed) = (row.speedRegenArmor, row.rightAimBoss, 0);
    }

    static int GetScaledHealth(int points, float healthFactor)
    {
        int health = (int)(points * healthFactor);
        return health >= 1 ? health : int.MaxValue;     // 0 in the table means that the part cannot be lost
    }

    /// <summary>Runs one step of the initialisation. Subclasses add their own after those of the base class.</summary>
    public virtual void UpdateInit()
    {
        switch (initZombieState)
        {
            case InitState.INIT_STEP_BASE_1:
                if (zombieEquipment.OrNull() is { } equipment)
                {
                    equipment.InitEquipment(zombieConfig.hatId, zombieConfig.shieldId, PickEventGear());
                    ShowHeadPumpkin(false, changesState: true);
                    DressForChallenge(equipment);
                }
                Transform.LocalScale = zombieConfig.localScale;
                initZombieState = InitState.INIT_STEP_BASE_2;
                break;
            case InitState.INIT_STEP_BASE_2:
                myRagdollState = RagdollState.All & ~RagdollState.DeadNormally;
                RemoveRagdoll();
                initZombieState = InitState.INIT_STEP_BASE_3;
                break;
            case InitState.INIT_STEP_BASE_3:
                OnZombieInit?.Invoke();
                initZombieState = InitState.INIT_STEP_BASE_4;
                break;
            case InitState.INIT_STEP_BASE_4:
                listHpShow.Clear();
                indexShowHPBar = 0;
                immortal_Timer = IMMORTAL_TIME;
                saveOldHPBulletHit = totalHP;
                initZombieState = InitState.INIT_STEP_SUB_1;
                break;
        }
    }

    /// <summary>Gives the zombie a state manager of this class. If it already has one, that is reused.</summary>
    public void SetStateManager<T>() where T : ZombieStateManager, new()
    {
        if (stateManager?.GetType() == typeof(T))
        {
            stateManager.ReuseHandler(this);
            return;
        }
        stateManager?.Deactive();
        stateManager = new T();
        stateManager.SetHandler(this);
    }

    /// <summary>Switches to the state manager of another posture, and keeps the speed factor.</summary>
    public void ChangeStateManager<T>() where T : ZombieStateManager, new()
    {
        float speedFactor = SpeedFactor;
        SetStateManager<T>();
        stateManager!.SetAnimationSpeed(speedFactor);
    }

    /// <summary>Returns the zombie to the pool. While a sniper's final shot is shown, the body stays visible.</summary>
    public virtual void Despawn()
    {
        if (isDespawned)
            return;
        RemoveAllArrow();
        OwnCollider?.Enabled = false;
        bool isWatched = Battle.IsLastShotShown;
        if (!isWatched)
            Transform.Position = Gameplay.ZOMBIE_HIDDEN_PLACE;
        OnZombieDestroyed?.Invoke();
        Battle.ZombieDestroyed(this);
        if (!isWatched)
        {
            HideBody();
            RemoveRagdoll();
        }
        Game.zombilePool.OrNull()?.DeSpawnZombie(Transform);
        livingState = ZombieLivingState.ZOMBIE_DESPAWNED;
        (isDespawned, isDestroying) = (true, false);
    }

    public void ZombieDisappear()
    {
        Despawn();
        ShowHeadPumpkin(false, changesState: true);
    }

    /// <summary>Removes the body after this many seconds, whatever was planned before.</summary>
    void DisappearIn(float seconds)
    {
        StopRoutine(nameof(DestroyedMe));
        StartRoutine(DestroyedMe(seconds));
    }

    /// <summary>Waits, fades the body out at the end, and despawns the zombie.</summary>
    protected IEnumerator<Wait> DestroyedMe(float delaySeconds)
    {
        isDestroying = true;
        var fade = GetComponent<ZombieDissolve>();
        float fadeSeconds = fade != null ? Math.Min(delaySeconds, fade.Seconds) : 0;
        yield return Wait.Seconds(delaySeconds - fadeSeconds);
        if (!Battle.IsLastShotShown)
            fade.OrNull()?.Dissolve();
        yield return Wait.Seconds(fadeSeconds);
        ZombieDisappear();
    }

    /// <summary>Colour of the outline. The body takes it over when it is shown.</summary>
    [Runtime] public Color Highlight { get; private set; } = Color.Clear;

    /// <summary>Sets the colour of the outline. An empty text removes it.</summary>
    public void SetHighlightColor(string? color)
    {
        Highlight = string.IsNullOrEmpty(color) ? Color.Clear : QUtil.HexToColor(color);
        foreach (var body in skinnedMesh)
            body.GetComponent<Figure>()?.Outline = Highlight;
    }

    public void SetBaseScore(int score) => baseScore = score;

    public void SetARBonus(bool isBonus) => isARBonus = isBonus;

    /// <summary>Text id of a kind's name.</summary>
    public static int GetStringNameId(int zombieType) => ZombiePoolManager.NameOf((ZombieModel)zombieType);
}
