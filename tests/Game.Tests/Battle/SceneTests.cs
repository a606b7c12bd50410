using System.Numerics;
using Morvane.Engine;
using QProject;
using Xunit;

namespace Morvane.Game.Tests.Battle;

/// <summary>Plays a whole battle in every scene, with its own entrances, barriers and windows.</summary>
public class SceneTests : PlayTest
{
    const int FramesPerMinute = 60 * 50;                    // at 50 frames per second

    /// <summary>Height in metres at which a shot hits a tank.</summary>
    const float TankHitHeight = 0.85f;

    sealed class BattleOutcome
    {
        public bool IsWon, HasEnded;
        public List<string>? HiddenTanks;
    }

    static BattleOutcome PlayAutomatically(GameOptions options)
    {
        var outcome = new BattleOutcome();
        Play(4 * FramesPerMinute, _ =>
        {
            if (!Gameplay.IsInstanceValid() || !QSystem.instance.isGameStarted || outcome.HasEnded)
                return;
            outcome.HiddenTanks ??= [.. FindHiddenTanks((ushort)Game.curSceneID)];
            (outcome.IsWon, outcome.HasEnded) = (QSystem.instance.IsWin, QSystem.instance.isGameEnded);
        }, options: options with { Auto = true });
        return outcome;
    }

    /// <summary>Returns the positions of tanks that cannot be hit from one of the player's positions.</summary>
    static IEnumerable<string> FindHiddenTanks(ushort scene) =>
        from playerPosition in Tables.configPlayerPos.GetPositions(scene)
        let camera = new Vector3(playerPosition.PosX, playerPosition.PosY + 1.7f, playerPosition.PosZ)
        from tank in Tables.configEnvironmentPosition.GetConfigByIDScene(scene) ?? []
        let offset = tank.position + Vector3.UnitY * TankHitHeight - camera
        where Physics.Raycast(camera, offset, out _, offset.Length(), GlobalLayersMask.GroundMask)
        select $"{tank.position} from player position {playerPosition.PosIndex}";

    /// <summary>All battle scenes.</summary>
    public static TheoryData<string> Scenes => [.. Enum.GetNames<SceneID>().Skip((int)SceneID.Hospital).SkipLast(1)];

    [Theory, MemberData(nameof(Scenes))]
    public void A_battle_can_be_won_in_every_scene(string scene)
    {
        var outcome = PlayAutomatically(new GameOptions { Scene = scene });
        Assert.Equal((true, true), (outcome.HasEnded, outcome.IsWon));
        Assert.Empty(outcome.HiddenTanks!);
    }

    [Fact]
    public void Zombies_break_doors_and_windows_in_their_way()
    {
        bool hasStarted = false;
        int doorsDown = 0, panesBroken = 0;
        Play(2 * FramesPerMinute, _ =>
        {
            if (!hasStarted && Gameplay.IsInstanceValid() && Gameplay.instance.currWaveBattle == 0)
            {
                hasStarted = true;
                SpawnAtEveryEntrance(Gameplay.instance);
            }
            if (!hasStarted)
                return;
            QSystem.instance.player.OrNull()?.curHP = int.MaxValue;
            doorsDown = SceneObject.FindAll<ObstacleBase>(true).Count(barrier => barrier.State == ObstacleBase.ObstacleState.Down);
            panesBroken = SceneObject.FindAll<ObjWindow>(true).Count(pane => !pane.SceneObject.ActiveSelf);
            if (doorsDown > 0 && panesBroken > 0)
                Host.Current!.Quit();
        }, options: new GameOptions { Scene = nameof(SceneID.Biolab) });
        Assert.True(doorsDown > 0 && panesBroken > 0, $"{doorsDown} barriers are down, {panesBroken} panes are broken");
    }

    static IEnumerable<ControlDynamicObject> SpawnedObjects =>
        QEnvironment.instance.environmentPool!.Spawned.Select(spawned => spawned.GetComponent<ControlDynamicObject>()!);

    /// <summary>Runs an action once, in a battle that has started.</summary>
    static void RunInBattle(GameOptions options, Action action)
    {
        bool hasStarted = false;
        Play(FramesPerMinute, _ =>
        {
            if (!Gameplay.IsInstanceValid() || !Game.isGameStarted)
                return;
            hasStarted = true;
            action();
            Host.Current!.Quit();
        }, options: options);
        Assert.True(hasStarted);
    }

    [Fact]
    public void No_object_spawns_inside_a_tank() => RunInBattle(new GameOptions { Mission = 9, Events = "crates" }, () =>
    {
        for (int battle = 0; battle < 5; battle++)
        {
            QEnvironment.instance.DespawnAll();
            Gameplay.instance.StartInitBattle();
            Assert.Contains(SpawnedObjects, spawned => spawned.typeDynamicObject == eTypeDynamicObject.EventObject);
            Assert.Equal(4, SpawnedObjects.DistinctBy(spawned => spawned.Transform.Position).Count());
        }
    });

    [Fact]
    public void Tanks_respawn_in_the_endless_mode_despite_event_objects() =>
        RunInBattle(new GameOptions { Mode = nameof(MissionType.Endless), Events = "crates" }, () =>
        {
            foreach (var tank in SpawnedObjects.Where(spawned => spawned.typeDynamicObject != eTypeDynamicObject.EventObject).ToList())
                QEnvironment.instance.Despawn(tank.SceneObject);
            Game.Mode.PrepareWave(Gameplay.instance, 1);
            Assert.Equal(2, SpawnedObjects.Count());
        });

    [Theory]
    [InlineData(63)]
    [InlineData(47)]                                // left of the first player position
    public void Spiders_attack_from_beside_the_player(int mission)
    {
        var endPoints = GetRouteEnds<CrawlRouteManager>(mission);
        Assert.All(endPoints, end => Assert.Equal(1.8f, end.Length(), 0.01f));
        Assert.All(endPoints.Zip(endPoints.Skip(1)), pair => Assert.InRange(Vector3.Distance(pair.First, pair.Second), 0.3f, 1));
    }

    [Fact]
    public void The_troll_attacks_from_in_front_of_the_player() =>
        Assert.All(GetRouteEnds<TrollRouteManager>(mission: 124), end => Assert.InRange(end.Length(), 3.7f, 3.9f));

    /// <summary>Returns the ends of all routes of one type, relative to the player.</summary>
    static List<Vector3> GetRouteEnds<T>(int mission) where T : RouteManager<T>, new()
    {
        List<Vector3> endPoints = [];
        Play(FramesPerMinute, _ =>
        {
            if (QSystem.instance.player.OrNull() is not { } player || !QSystem.instance.isGameStarted || CutSceneManager.isPlayingCutScene)
                return;
            endPoints = [.. RouteManager<T>.instance.routes.Select(route => route.GetPositionOnRoute(1) - player.Transform.Position with { Y = 0 })];
            Host.Current!.Quit();
        }, options: new GameOptions { Mission = mission });
        Assert.NotEmpty(endPoints);
        return endPoints;
    }

    static void SpawnAtEveryEntrance(Gameplay battle)
    {
        battle.StopAllRoutines();
        battle.InitBattleData();
        battle.SetWaves([.. battle.zombieSpawnPoints.Select((_, entrance) => BattleTest.Row(1, 1, entrance))], 1);
        battle.StartInitBattle();
        battle.ShowGuiCooldown();
    }
}
