using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>
/// What all zombies and bosses share. One lives many lives: the pool hands it out, <see cref="Init"/> begins a new life, and
/// after its death it goes back. The kind's own callbacks drive it. Each part of this class has one duty: the life cycle
/// here, then actions, scripts, speed, body, hits, damage, death.
/// </summary>
public abstract partial class ZombieBase : Component
{
    /// <summary>Seconds in which a bonus zombie of the fight at home takes no hits.</summary>
    public const float IMMORTAL_TIME = 4;

    static readonly PerRun<int> nextId = new(() => 0);

    /// <summary>The next <see cref="uuid"/>.</summary>
    public static int curZombieId { get => nextId.Value; set => nextId.Value = value; }

    // Who it is
    /// <summary>The number of this life.</summary>
    [Runtime] public int uuid;
    [Runtime] public ZombieRecord zombieConfig;
    [Runtime] public ZombieStateManager? stateManager { get; set; }
    [Runtime] public AnimationManager? animManager;
    public ZombieEquipment? zombieEquipment;
    public ZombieSbApEffControl? zombieSbApEffControl;

    // Health. A part that cannot be lost has the greatest there is.
    [Runtime] public int totalHP { get; set; }
    [Runtime] public int curTotalHP { get; set; }
    [Runtime] public int curHeadHP { get; set; }
    [Runtime] public int curBodyHP { get; set; }
    [Runtime] public int curLArmHP { get; set; }
    [Runtime] public int curRArmHP { get; set; }
    [Runtime] public int curLLegHP { get; set; }
    [Runtime] public int curRLegHP { get; set; }

    /// <summary>Limbs lost; the third kills.</summary>
    [Runtime] public int numOfDeadPart;

    // Strength
    [Runtime] public int damage { get; set; }
    [Runtime] public float moveSpeed { get; set; }

    /// <summary>Milliseconds between a blow and the next.</summary>
    [Runtime] public int attackSpeed { get; set; }
    [Runtime] public int armor { get; set; }
    [Runtime] public float speedRegenArmor { get; set; }
    [Runtime] public float rightAimBoss { get; set; }

    // Life cycle
    [Runtime] public ZombieLivingState livingState;
    [Runtime] public InitState initZombieState;
    [Runtime] public bool isStartedAction, isDeadAlready, isDespawned, isDestroying, ForceDead;

    /// <summary>The start was asked for too early and has to be repeated.</summary>
    [Runtime] public bool willStartAction;

    /// <summary>Seconds that the body stays once its death is over.</summary>
    [Runtime] public float timeDestroying;

    /// <summary>Game time of its death, 0 while it lives.</summary>
    [Runtime] public float timeDead;

    // How it entered, and what the battle says of it
    [Runtime] public AppearanceType zombieAppType;
    [Runtime] public Vector3 zombieStartPos;
    [Runtime] public float zombieRotateY;

    /// <summary>It may throw as soon as it has entered, from wherever it is.</summary>
    [Runtime] public bool attackAfterAppear;
    [Runtime] public int baseScore;
    [Runtime] public bool isARBonus;
    [Runtime] public float immortal_Timer;

    /// <summary>The zombie has been struck by the lightning that is being thrown.</summary>
    [Runtime] public bool lighting { get; set; }

    public event Action? OnZombieDie;
    public event Action? OnZombieDestroyed;
    public event Action? OnZombieInit;
    public event Action? OnMissPartChange;

    public abstract ZombieModel ZOMBIE_TYPE { get; }

    /// <summary>What a boss has thrown and what can be shot down.</summary>
    public virtual IReadOnlyList<SceneObject?> ThrownObjects => [];

    /// <summary>Gives the zombie its state manager.</summary>
    public abstract void CacheStateManager();

    public bool IsInitialized() => !isDespawned && initZombieState == InitState.INIT_END;

    public ZombieModel GetZombieType() => ZOMBIE_TYPE;

    /// <summary>Begins a new life. The health in the table counts times the battle's factor.</summary>
    public virtual void Init(int zombieid, float biasHealth)
    {
        fastColliders = [.. GetComponentsInChildren<FastCollider>(includeInactive: true)];
        zombieEquipment ??= GetComponent<ZombieEquipment>();
        zombieSbApEffControl ??= GetComponent<ZombieSbApEffControl>();
        livingState = ZombieLivingState.ZOMBIE_INITIALIZING;
        uuid = curZombieId++;
        StopRoutine(nameof(DestroyedMe));           // that of its last life must not end this one
        willStartAction = isStartedAction = isDeadAlready = isDespawned = isDestroying = false;
        beingSlow = isDeadByIceExplosion = isDeadImmediate = isHeadshot = isKillReported = false;
        zombieConfig = Game.GetConfigZombie().GetZombieRecord(zombieid)
            ?? throw new ArgumentOutOfRangeException(nameof(zombieid), zombieid, "There is no such zombie.");
        TakeNumbers(zombieConfig, biasHealth);
        OwnCollider?.Enabled = false;
        _beHitPart.Clear();
        initZombieState = InitState.INIT_STEP_BASE_1;
        (onFireTime, onFireDamage, currentflame) = (-1, 0, null);
        if (SceneObject.ActiveInHierarchy && isDead())
            Log.Error("Zombie configuration error: dead at birth");
    }

    void TakeNumbers(ZombieRecord row, float bias)
    {
        totalHP = curTotalHP = Health(row.totalHP, bias);
        curHeadHP = Health(row.headHP, bias);
        curBodyHP = Health(row.bodyHP, bias);
        curLArmHP = Health(row.lArmHP, bias);
        curRArmHP = Health(row.rArmHP, bias);
        curLLegHP = Health(row.lLegHP, bias);
        curRLegHP = Health(row.rLegHP, bias);
        numOfDeadPart = 0;
        (damage, attackSpeed, armor) = (row.damage, row.attackSpeed, row.armor);
        (speedRegenArmor, rightAimBoss, moveSpeed) = (row.speedRegenArmor, row.rightAimBoss, 0);
    }

    static int Health(int points, float bias) => (int)(points * bias) is >= 1 and var health ? health : int.MaxValue;

    /// <summary>One step of getting ready; the kind does those after the base's.</summary>
    public virtual void UpdateInit()
    {
        switch (initZombieState)
        {
            case InitState.INIT_STEP_BASE_1:
                if (zombieEquipment.OrNull() is { } equipment)
                {
                    equipment.InitEquipment(zombieConfig.hatId, zombieConfig.shieldId, DrawEventGear());
                    ShowHeadPumpkin(false, true);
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

    /// <summary>Makes a manager of this class the zombie's own, the one it has if that is of the class.</summary>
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

    /// <summary>Goes on in another posture, as slowly as before.</summary>
    public void ChangeStateManager<T>() where T : ZombieStateManager, new()
    {
        float slowness = Slowness;
        SetStateManager<T>();
        stateManager!.SetAnimationSpeed(slowness);
    }

    /// <summary>Leaves the battle for the pool. While a sniper's last shot is shown, the body stays to be seen.</summary>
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
        ShowHeadPumpkin(false, true);
    }

    /// <summary>From now on, however long it was to lie there before.</summary>
    void DisappearIn(float seconds)
    {
        StopRoutine(nameof(DestroyedMe));
        StartRoutine(DestroyedMe(seconds));
    }

    /// <summary>Lets the body lie for a while, and fade at the end of it.</summary>
    protected IEnumerator<Wait> DestroyedMe(float waitingTime)
    {
        isDestroying = true;
        var fade = GetComponent<ZombieDissolve>();
        float fading = fade != null ? Math.Min(waitingTime, fade.Seconds) : 0;
        yield return Wait.Seconds(waitingTime - fading);
        if (!Battle.IsLastShotShown)
            fade.OrNull()?.Dissolve();
        yield return Wait.Seconds(fading);
        ZombieDisappear();
    }

    /// <summary>The colour of the line around it, which its body takes as soon as it shows.</summary>
    [Runtime] public Color Highlight { get; private set; } = Color.Clear;

    /// <summary>Draws a line around it; an empty colour takes the line away.</summary>
    public void SetHighlightColor(string? color)
    {
        Highlight = string.IsNullOrEmpty(color) ? Color.Clear : QUtil.HexToColor(color);
        foreach (var body in skinnedMesh)
            body.GetComponent<Figure>()?.Outline = Highlight;
    }

    public void SetBaseScore(int score) => baseScore = score;

    public void SetARBonus(bool isBonus) => isARBonus = isBonus;

    /// <summary>Number of the text that names a kind.</summary>
    public static int GetStringNameId(int zombietype) => ZombiePoolManager.NameOf((ZombieModel)zombietype);
}
