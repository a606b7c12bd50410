using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>Who and what is in the battle, and where the player stands.</summary>
public sealed partial class QSystem
{
    /// <summary>Metres from the player's feet to the eyes.</summary>
    const float EyeHeight = 1.7f;

    [Runtime] public PlayerController? player;
    [Runtime] public InputManager? inputManager;
    [Runtime] public ZombiePoolManager? zombilePool;
    [Runtime] public AnimationLoader? animLoader;

    /// <summary>The boss that is fought.</summary>
    [Runtime] public ZombieBase? boss;

    /// <summary>The bullet that ends a sniper's battle, while it is watched; the camera hangs below it.</summary>
    [Runtime] public SceneObject? sniperBullet;

    /// <summary>What several kills at once are worth, against one head.</summary>
    public int biasMultiKill = 2, biasMegaKill = 5;

    /// <summary>Blows and explosions move the player's view.</summary>
    public bool cameraAnim = true;

    /// <summary>A developer has better wave bonuses in the endless mode.</summary>
    [Runtime] public bool isUseCheatEndlessBoostRewardRating;

    /// <summary>The window has lost the focus.</summary>
    [Runtime] public bool isSoftPauseGame;

    /// <summary>What walks ahead of zombies to find their way.</summary>
    [Runtime] public SpawnPool? explorerPool;
    [Runtime] public SceneObject? explorerPrefab;

    /// <summary>The battle of the campaign that was fought last.</summary>
    [Runtime] public int crtPassedMissionId;
    [Runtime] public int endlessRebornPerMatchCounter;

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

    /// <summary>Makes a battle scene ready as soon as it is there.</summary>
    public void Init()
    {
        var made = Resources.Template(Mode.Player)!.Create();
        player = made.GetComponent<PlayerController>();
        explorerPrefab = Resources.Template("Prefab/Zombie/Explorer")?.Original;
        made.Transform.Position = TargetPositionZombie.instance.Transform.Position + Vector3.UnitY * EyeHeight;
        zombilePool = zombilePool.OrNull() ?? SceneObject.Find("System/ZombiePoolManager")?.GetComponent<ZombiePoolManager>();
        explorerPool = explorerPool.OrNull() ?? SceneObject.Find("System/ExplorerPool")?.GetComponent<SpawnPool>();
        inputManager = SceneObject.FindFirst<InputManager>();
        inputManager?.player = made;
        Screens.ShowBattleScreens();
        trackingManager.OrNull()?.LogStartGameplay();
    }

    /// <summary>The stand of the battle, by its number within the scene.</summary>
    public ushort GetPlayerPosIndex() =>
        Mode.Place != null ? (ushort)1 : Mode.Battle(GetCurMissionSelect().battleInfoID)?.PlayerPos ?? 1;

    /// <summary>The stand of the battle, with its view; null in a scene without one.</summary>
    public ConfigPlayerPositionRecord? GetPlayerStand() => Tables.configPlayerPos.GetConfigBySceneId((ushort)curSceneID, GetPlayerPosIndex());

    /// <summary>Takes the player to the stand, and the zombies' goal with him.</summary>
    public void ResetPlayerPos()
    {
        if (GetPlayerStand() is not { } stand)
            return;
        var place = new Vector3(stand.PosX, stand.PosY, stand.PosZ);
        TargetPositionZombie.instance.SetPos(place);
        TargetPositionZombie.instance.Transform.Position = place;
        player?.Transform.Position = place + Vector3.UnitY * EyeHeight;
    }

    /// <summary>Zombies come by the clock, each at its own moment.</summary>
    public static bool IsUseZombieSpawnV2(BattleConfig? battle) => battle is { SpawnV2: 1, bossID: 0 };

    /// <summary>The table of zombies in force: live events bring their own.</summary>
    public ConfigZombie GetConfigZombie() => Mode.Zombies;

    /// <summary>Seconds that a zombie takes to enter.</summary>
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
