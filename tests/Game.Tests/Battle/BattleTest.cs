using System.Numerics;
using Morvane.Engine;
using QProject;

namespace Morvane.Game.Tests.Battle;

/// <summary>A battle with zombies that record when they spawn, and despawn only when a test removes them.</summary>
public abstract class BattleTest : GameTest
{
    protected sealed class TestZombie : ZombieBase
    {
        public static readonly List<TestZombie> Spawned = [];

        public ZombieModel model;
        [Runtime] public float spawnTime = -1;
        [Runtime] public Vector3 spawnPosition;
        [Runtime] public float speedFactor = 1;

        public override ZombieModel ZOMBIE_TYPE => model;

        public override void CacheStateManager() { }

        public override bool StartAction(AppearanceType appType, Vector3 pos, float zombieRotate)
        {
            (spawnTime, spawnPosition) = (Clock.Time, pos);
            isStartedAction = true;
            initZombieState = InitState.INIT_END;
            StartActing();
            Spawned.Add(this);
            return true;
        }

        public override void SetSlowMotion(float factor) => speedFactor = factor;

        public override void ResumeSlowMotion() => speedFactor = 1;

        public void Die()
        {
            if (livingState != ZombieLivingState.ZOMBIE_LIVING)
                return;
            livingState = ZombieLivingState.ZOMBIE_DYING;
            isDeadAlready = true;
            Gameplay.instance.ReallyDead(this);
        }

        /// <summary>Dies like a boss, with an explosion after one second.</summary>
        public void DieAsBoss()
        {
            Die();
            EndBoss(blastSeconds: 1);
        }

        public void RemoveFromBattle()
        {
            Spawned.Remove(this);
            Despawn();
        }
    }

    protected Gameplay Battle { get; }

    protected PlayerController Player => Game.player!;

    protected BattleTest(MissionType type = MissionType.Normal, int battle = 1)
    {
        TestZombie.Spawned.Clear();
        Game.achievementManager = Game.AddComponent<QAchievementManager>();
        var screens = GuiManager.instance;
        screens.uiResultControl = CreateController<UIResultControl>("Battle/Result");
        screens.reviveUIController = CreateController<ReviveUIController>("Battle/Revive");
        var pool = new SceneObject("ZombiePoolManager").AddComponent<ZombiePoolManager>();
        Game.zombilePool = pool;
        var prefabs = new SceneObject("Prefabs", pool.Transform, active: false);
        for (var model = ZombieModel.Homeless; model < ZombieModel.Count; model++)
        {
            var prefab = new SceneObject($"{model}", prefabs.Transform);
            prefab.AddComponent<TestZombie>().model = model;
            pool.zombiePrefabs[(int)model] = prefab.Transform;
        }
        Game.missiontype = type;
        Game.curSceneID = SceneID.Hospital;
        FastPlay.missionID = battle;
        Battle = new SceneObject("Gameplay").AddComponent<Gameplay>();
        Battle.zombieSpawnPoints = [.. Enumerable.Range(0, 5).Select(CreateEntrance)];
        GameLoop.Frame(FrameSeconds);
        Player.Init();
    }

    protected static T CreateController<T>(string template) where T : GuiController, new()
    {
        var controller = new SceneObject(typeof(T).Name).AddComponent<T>();
        controller.PrefabName = template;
        return controller;
    }

    static Transform CreateEntrance(int number)
    {
        var entrance = new SceneObject($"Entrance {number}");
        entrance.AddComponent<ZombiePlacement>();
        return entrance.Transform;
    }

    /// <summary>Does what the loading screen does, and skips the cut scene.</summary>
    protected void StartBattle()
    {
        Battle.InitBattleData();
        Battle.InitZombieWaves();
        Battle.StartInitBattle();
        StartSpawning(Battle);
    }

    protected void StartSpawning(Gameplay battle)
    {
        Game.isGameStarted = true;
        battle.SpawnZombieImmediately();
        battle.ShowGuiCooldown();
    }

    /// <summary>Kills all spawned zombies and despawns them immediately.</summary>
    protected static void ClearBattle()
    {
        foreach (var zombie in TestZombie.Spawned.ToArray())
        {
            zombie.Die();
            zombie.RemoveFromBattle();
        }
    }

    internal static ConfigMissionRecord Row(
        int wave, int number, int position = 0, float delay = 0, float interval = 0, int maximum = 10, int zombieId = 1000) => new()
        {
            Mission = 1, Wave = (byte)wave, Number = (byte)number, Position = (byte)position, Speed = 1, timeWaitingSpawn = delay, timeDelay = interval,
            maxZombies = (byte)maximum, IDZombie = (ushort)zombieId, strAction = "", highlightColor = "",
        };

    /// <summary>Starts the battle with these waves instead of those of its mission.</summary>
    protected void StartWithWaves(params ConfigMissionRecord[] rows)
    {
        Battle.InitBattleData();
        Battle.SetWaves([.. rows], rows[^1].Wave);
        Battle.StartInitBattle();
        StartSpawning(Battle);
    }
}
