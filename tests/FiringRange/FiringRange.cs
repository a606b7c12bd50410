using System.Numerics;
using Morvane.Engine;
using QProject;

namespace Morvane.Range;

/// <summary>
/// A player with guns and targets that do not fight back, for tests, benchmarks and the gallery. The game must have been
/// started, and the caller creates the surroundings.
/// </summary>
public sealed class FiringRange
{
    /// <summary>Id of the zombie whose health the targets have.</summary>
    const int ZombieId = 1000;

    /// <summary>Factor by which their health is multiplied, so that none dies.</summary>
    const float HealthFactor = 1_000_000;

    static readonly (string Model, string Clip)[] looks =
    [
        ("common_plaid", "Walk/Move.MoveWalk1"), ("common_office", "Walk/Move.MoveWalk2"),
        ("common_heavy", "Walk/Move.MoveWalk3"), ("common_nurse", "Walk/Normal.Waiting"),
    ];

    public PlayerController Player { get; }

    public GunController Gun => Player.gun!;

    public MainUIEvent Screen { get; }

    public ZombiePoolManager Zombies { get; }

    /// <param name="guns">In the order of the slots, each at its first level and with plenty of bullets.</param>
    public FiringRange(Vector3 cameraPosition, float yaw, params int[] guns)
    {
        var data = Record;
        data.equipedItems.Clear();
        for (int slot = 0; slot < guns.Length; slot++)
        {
            data.equipedItems[slot] = guns[slot];
            data.inventory.TryAdd(guns[slot], 1);
            data.ammoInventory[guns[slot]] = 1_000_000;
        }
        (Game.missiontype, Game.isGameStarted, Game.gameCurState) = (MissionType.Normal, true, GameState.GAME_STATE_ACTION_PHRASE);
        Game.Enabled = false;                       // its states would lead to the start screen
        LoadingManager.instance.loadScene = SceneID.End;
        _ = Battle;                                 // creates the player
        Zombies = Game.zombilePool = new SceneObject("ZombiePoolManager").AddComponent<ZombiePoolManager>();
        Screen = CreateScreen();
        Player = Game.player!;
        Player.Transform.SetPose(cameraPosition, Angles.ToRotation(new Vector3(0, yaw, 0)));
        Player.gun ??= Player.GetComponentInChildren<GunController>()!;
        Gun.Init(DataPlayerDefault.Default_SlotEqui1, first: true);
    }

    static MainUIEvent CreateScreen()
    {
        var sceneObject = new SceneObject("Battle screen", null, active: false);
        var screen = sceneObject.AddComponent<MainUIEvent>();
        screen.sendSlider = new SceneObject("Zoom", sceneObject.Transform).AddComponent<ProgressBar>();
        screen.overHeat = sceneObject.AddComponent<OverHeatUIControl>();
        var controller = sceneObject.AddComponent<MainUIController>();
        controller.mainUIEvent = screen;
        Screens.mainUIController = controller;
        sceneObject.SetActive(true);
        return screen;
    }

    /// <summary>Fires immediately, whatever the hands are doing. The shot hits in the next frame.</summary>
    public void Shoot()
    {
        Gun.curBullet = Gun.clipSize;
        (Screen.countFireRateState, Gun.handStatus) = (MainUIEvent.eCountFireRate.End, TwoHandStatus.Idle);
        Screen.OnFireBtnPressEvent(true);
        if (Gun.gunConfig!.gunType == (byte)GunType.MiniGun)
            for (int click = 0; click < 2; click++)        // its barrels must be spinning
                Screen.FireBtnOnClick(false);
        Screen.OnFireBtnPressEvent(false);
    }

    /// <summary>Adds a target that faces the player.</summary>
    public Dummy AddTarget(Vector3 position)
    {
        var (model, clip) = looks[Zombies.zombiesSpawned.Count % looks.Length];
        var target = new SceneObject(model, Zombies.Transform, active: false) { Layer = (int)QLayer.Zombie, Tag = "Zombie" };
        target.Transform.Position = position;
        target.Transform.Forward = (Player.Transform.Position - position) with { Y = 0 };
        target.AddComponent<Figure>().Model = "Zombies/" + model;
        var clips = target.AddComponent<ClipPlayer>();
        (clips.Clips, clips.DefaultClip, clips.Wrap) = (["Zombies/Animation/" + clip], clip[(clip.IndexOf('/') + 1)..], WrapMode.Loop);
        var box = target.AddComponent<BoxCollider>();
        (box.Center, box.Size) = (Vector3.UnitY * 0.9f, new Vector3(0.6f, 1.8f, 0.6f));
        target.AddComponent<ZombieSbApEffControl>();
        var dummy = target.AddComponent<Dummy>();
        dummy.InitMeshes();
        target.SetActive(true);
        dummy.Init(ZombieId, HealthFactor);
        Zombies.zombiesSpawned.Add(dummy);
        return dummy;
    }
}
