using System.Numerics;
using Morvane.Engine;

namespace QProject;

// The objects of the current battle, and the player's position.
public sealed partial class QSystem
{
    /// <summary>Height of the player's eyes in metres.</summary>
    const float EyeHeight = 1.7f;

    [Runtime] public PlayerController? player;
    [Runtime] public InputManager? inputManager;
    [Runtime] public ZombiePoolManager? zombilePool;
    [Runtime] public AnimationLoader? animLoader;

    /// <summary>The boss of the current battle.</summary>
    [Runtime] public ZombieBase? boss;

    /// <summary>The bullet of a sniper's last shot, while it is shown. The camera is its child.</summary>
    [Runtime] public SceneObject? sniperBullet;

    /// <summary>Factors on the headshot bonus that is paid for each of several kills at once.</summary>
    public int biasMultiKill = 2, biasMegaKill = 5;

    /// <summary>Whether attacks and explosions move the camera.</summary>
    public bool cameraAnim = true;

    /// <summary>Whether a developer has improved the wave bonuses of the endless mode.</summary>
    [Runtime] public bool isUseCheatEndlessBoostRewardRating;

    /// <summary>Whether the game is paused because a video is shown.</summary>
    [Runtime] public bool isSoftPauseGame;

    /// <summary>The object pool of explorers: invisible objects that walk ahead of zombies to find their path.</summary>
    [Runtime] public SpawnPool? explorerPool;
    [Runtime] public SceneObject? explorerPrefab;

    /// <summary>Id of the campaign battle that was fought last.</summary>
    [Runtime] public int crtPassedMissionId;
    [Runtime] public int endlessRebornPerMatchCounter;

    static readonly PerRun<BattleState> _battleState = new(() => BattleState.NONE);

    /// <summary>Whether a battle has started, or has ended with a result. The game itself does not read this.</summary>
    public static BattleState battleState { get => _battleState.Value; set => _battleState.Value = value; }

    AutoPlay? _autoPlay;

    public AutoPlay autoPlay
    {
        get
        {
            if (_autoPlay != null)
                return _autoPlay;
            _autoPlay = new AutoPlay();
            PhaseChanged += _autoPlay.CheckNewAction;
            return _autoPlay;
        }
    }

    /// <summary>Sets up a battle scene as soon as it is loaded.</summary>
    public void Init()
    {
        var playerObject = Resources.Template(Mode.PlayerTemplate)!.Create();
        player = playerObject.GetComponent<PlayerController>();
        explorerPrefab = Resources.Template("Prefab/Zombie/Explorer")?.Original;
        playerObject.Transform.Position = TargetPositionZombie.instance.Transform.Position + Vector3.UnitY * EyeHeight;
        zombilePool = zombilePool.OrNull() ?? SceneObject.Find("System/ZombiePoolManager")?.GetComponent<ZombiePoolManager>();
        explorerPool = explorerPool.OrNull() ?? SceneObject.Find("System/ExplorerPool")?.GetComponent<SpawnPool>();
        inputManager = SceneObject.FindFirst<InputManager>();
        inputManager?.player = playerObject;
        Screens.ShowBattleScreens();
        trackingManager.OrNull()?.LogStartGameplay();
    }

    /// <summary>Id of the player's position within the scene.</summary>
    public ushort GetPlayerPosIndex() =>
        Mode.PlaceId != null ? (ushort)1 : Mode.Battle(GetCurMissionSelect().battleInfoID)?.PlayerPos ?? 1;

    /// <summary>The player's position in this battle, with its view; null if the scene has none.</summary>
    public ConfigPlayerPositionRecord? GetPlayerPosition() => Tables.configPlayerPos.GetConfigBySceneId((ushort)curSceneID, GetPlayerPosIndex());

    /// <summary>Moves the player to the position of this battle, and the point that zombies walk to along with it.</summary>
    public void ResetPlayerPos()
    {
        if (GetPlayerPosition() is not { } playerPosition)
            return;
        var position = new Vector3(playerPosition.PosX, playerPosition.PosY, playerPosition.PosZ);
        TargetPositionZombie.instance.SetPos(position);
        TargetPositionZombie.instance.Transform.Position = position;
        player?.Transform.Position = position + Vector3.UnitY * EyeHeight;
    }

    /// <summary>Whether each zombie of a battle has its own spawn time.</summary>
    public static bool IsUseZombieSpawnV2(BattleConfig? battle) => battle is { SpawnV2: 1, bossID: 0 };

    /// <summary>The current table of zombie stats. Live events have their own.</summary>
    public ConfigZombie GetConfigZombie() => Mode.Zombies;

    /// <summary>Seconds that a zombie needs to enter.</summary>
    public float TimePlayZombieAppear(AppearanceType type) => type switch
    {
        AppearanceType.Normal => 1,
        AppearanceType.ClimbUp or AppearanceType.Falldown => 4,
        AppearanceType.Jump_Tube or AppearanceType.Jump_Container => 5,
        AppearanceType.Jump or AppearanceType.CreepOut or AppearanceType.Jump_Lancan
            or (>= AppearanceType.Jump_Window_1 and <= AppearanceType.Jump_Window_4) => 3.5f,
        _ => 0,
    };
}
