using System.Numerics;
using Morvane.Engine;
using QProject;

namespace Morvane.Yard;

/// <summary>
/// A player whom zombies can reach, and their object pool, for tests, benchmarks and the gallery. QSystem must
/// exist, and the caller provides the floor.
/// </summary>
sealed class ZombieYard
{
    /// <summary>Adds a flat floor with its centre at the player's position.</summary>
    public static void AddFloor(float size = 60)
    {
        var floor = new SceneObject("Floor") { Layer = (int)QLayer.Ground }.AddComponent<BoxCollider>();
        (floor.Size, floor.Center) = (new Vector3(size, 1, size), new Vector3(0, -0.5f, 0));
        new SceneObject("Grid").AddComponent<NavigationGrid>().Ground = [floor];
    }

    public PlayerController Player { get; }

    public ZombiePoolManager Pool { get; }

    public GunController Gun => Player.gun!;

    static QSystem Game => QSystem.instance;

    public ZombieYard(Vector3 player)
    {
        (Game.missiontype, Game.gameCurState) = (MissionType.Normal, GameState.GAME_STATE_ACTION_PHRASE);
        Game.Enabled = false;                       // its states would lead to the start screen
        _ = Gameplay.instance;                      // creates its own player, which is replaced by this one
        Game.player!.SceneObject.DestroyNow();
        var sceneObject = new SceneObject("Player");
        sceneObject.Transform.Position = player;
        Game.player = Player = sceneObject.AddComponent<PlayerController>();
        Player.RefreshHpAndMp();
        Player.gun = sceneObject.AddComponent<GunController>();
        TargetPositionZombie.instance.Transform.Position = player with { Y = 0 };
        // Explorers are invisible objects that walk ahead of the zombies to find their path.
        Game.explorerPool = new SceneObject("Explorers").AddComponent<SpawnPool>();
        Game.explorerPrefab = Resources.Template("Prefab/Zombie/Explorer")!.Original;
        Game.zombilePool = Pool = new SceneObject("Zombies").AddComponent<ZombiePoolManager>();
        Pool.LoadZombiePrefabs(checkAvailable: false);
    }

    /// <summary>Spawns a zombie as a battle does.</summary>
    /// <param name="id">Id in the table of zombies: the number of the model times 1000, plus that of the variant.</param>
    public ZombieWalk Spawn(ZombieModel kind, int id, Vector3 position, float yaw = 0, AppearanceType entry = AppearanceType.Normal, float speed = 0.9f) =>
        Spawn<ZombieWalk>(kind, id, position, yaw, entry, speed);

    /// <param name="prepare">Called before it starts, for example to set its route.</param>
    public T Spawn<T>(ZombieModel kind, int id, Vector3 position, float yaw = 0, AppearanceType entry = AppearanceType.Normal, float speed = 0.9f,
        Action<T>? prepare = null) where T : ZombieBase
    {
        var zombie = Pool.SpawnZombieType(kind, id, Gameplay.ZOMBIE_HIDDEN_PLACE, needInit: true, biasHealth: 1)!.GetComponent<T>()!;
        prepare?.Invoke(zombie);
        zombie.SetOriginalSpeed(speed);
        zombie.SetAction("0");                      // no script: it walks to the player and attacks
        zombie.StartAction(entry, position, yaw);
        return zombie;
    }

    /// <summary>Gives the player a gun at its first level.</summary>
    public void EquipGun(GunInfos.GUNID gun)
    {
        Game.userData.equipedItems[DataPlayerDefault.Default_SlotEqui1] = (int)gun;
        Game.userData.inventory.TryAdd((int)gun, 1);
        (Gun.gunID, Gun.gunConfig) = ((int)gun, Game.GetCurEquipedGun(DataPlayerDefault.Default_SlotEqui1));
    }

    /// <summary>Shoots at a part from the player's position; false if the zombie has no such part.</summary>
    public bool Shoot(ZombieBase zombie, ZombiePart part, int damage)
    {
        var detector = zombie.GetComponentsInChildren<ZombiePartDetectOnHit>().Find(detector => detector.part == part);
        if (detector == null)
            return false;
        Gun.damage = damage;
        var aim = detector.fastCollider!.colliderNodes[0].GetWorldCenter();
        detector.BeHit(new HitInfo { Point = aim, Direction = aim - Player.Transform.Position });
        ZombieEffect.instance.PlayEffectByPart(aim, part, detector);
        return true;
    }
}
