using System.Numerics;
using Morvane.Engine;
using QProject;

namespace Morvane.Game.Tests.Battle;

/// <summary>A battle with zombies that record when they spawn, and despawn only when a test removes them.</summary>
public abstract class BattleRun : GameRun
{
    protected sealed class Extra : ZombieBase
    {
        public static readonly List<Extra> OnField = [];

        public ZombieModel kind;
        [Runtime] public float cameAt = -1;
        [Runtime] public Vector3 cameTo;
        [Runtime] public float speedFactor = 1;

        public override ZombieModel ZOMBIE_TYPE => kind;

        public override void CacheStateManager() { }

        public override bool StartAction(AppearanceType appType, Vector3 pos, float zombieRotate)
        {
            (cameAt, cameTo) = (Clock.Time, pos);
            isStartedAction = true;
            initZombieState = InitState.INIT_END;
            StartActing();
            OnField.Add(this);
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
        public void FallAsBoss()
        {
            Die();
            EndBoss(blastAfter: 1);
        }

        public void Leave()
        {
            OnField.Remove(this);
            Despawn();
        }
    }

    protected Gameplay Field { get; }

    protected PlayerController Player => Game.player!;

    protected BattleRun(MissionType type = MissionType.Normal, int battle = 1)
    {
        Extra.OnField.Clear();
        Game.achievementManager = Game.AddComponent<QAchievementManager>();
        var screens = GuiManager.instance;
        screens.uiResultControl = Screen<UIResultControl>("Battle/Result");
        screens.reviveUIController = Screen<ReviveUIController>("Battle/Revive");
        var pool = new SceneObject("ZombiePoolManager").AddComponent<ZombiePoolManager>();
        Game.zombilePool = pool;
        var shelf = new SceneObject("Shelf", pool.Transform, active: false);
        for (var kind = ZombieModel.Homeless; kind < ZombieModel.Count; kind++)
        {
            var first = new SceneObject($"{kind}", shelf.Transform);
            first.AddComponent<Extra>().kind = kind;
            pool.zombiePrefabs[(int)kind] = first.Transform;
        }
        Game.missiontype = type;
        Game.curSceneID = SceneID.Hospital;
        FastPlay.missionID = battle;
        Field = new SceneObject("Gameplay").AddComponent<Gameplay>();
        Field.zombieSpawnPoints = [.. Enumerable.Range(0, 5).Select(MakeEntrance)];
        GameLoop.Frame(Step);
        Player.Init();
    }

    protected static T Screen<T>(string template) where T : GuiController, new()
    {
        var controller = new SceneObject(typeof(T).Name).AddComponent<T>();
        controller.PrefabName = template;
        return controller;
    }

    static Transform MakeEntrance(int number)
    {
        var entrance = new SceneObject($"Entrance {number}");
        entrance.AddComponent<ZombiePlacement>();
        return entrance.Transform;
    }

    /// <summary>Does what the loading screen does, and skips the cut scene.</summary>
    protected void Begin()
    {
        Field.InitBattleData();
        Field.InitZombieWaves();
        Field.StartInitBattle();
        Start(Field);
    }

    protected void Start(Gameplay field)
    {
        Game.isGameStarted = true;
        field.SpawnZombieImmediately();
        field.ShowGuiCooldown();
    }

    /// <summary>Kills all spawned zombies and despawns them immediately.</summary>
    protected static void ClearField()
    {
        foreach (var zombie in Extra.OnField.ToArray())
        {
            zombie.Die();
            zombie.Leave();
        }
    }

    internal static ConfigMissionRecord Row(int wave, int number, int position = 0, float wait = 0, float between = 0, int most = 10, int zombie = 1000) => new()
    {
        Mission = 1, Wave = (byte)wave, Number = (byte)number, Position = (byte)position, Speed = 1, timeWaitingSpawn = wait, timeDelay = between,
        maxZombies = (byte)most, IDZombie = (ushort)zombie, strAction = "", highlightColor = "",
    };

    /// <summary>Starts the battle with these waves instead of those of its mission.</summary>
    protected void BeginWith(params ConfigMissionRecord[] rows)
    {
        Field.InitBattleData();
        Field.SetWaves([.. rows], rows[^1].Wave);
        Field.StartInitBattle();
        Start(Field);
    }
}
