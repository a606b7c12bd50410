using System.Numerics;
using Morvane.Engine;
using QProject;
using Xunit;

namespace Morvane.Game.Tests.Battle;

public class WaveTests : BattleTest
{
    [Fact]
    public void Table_rows_become_zombies_with_spawn_time_and_entrance()
    {
        StartWithWaves(Row(1, 3, delay: 2, interval: 1.5f), Row(1, 2, position: 7, maximum: 30), Row(2, 12));
        var (first, second) = (Battle.gamePlayWaves[0], Battle.gamePlayWaves[1]);
        Assert.Equal([2, 3.5f, 5, 0, 0], first.zombies.Select(zombie => zombie.delayTime));
        Assert.Equal([0, 0, 0, 0, 0], first.zombieSpawnPointList);          // the scene has only five entrances, so 7 becomes 0
        Assert.Equal([5, 6, 7], second.zombieIndexList.Take(3));
        Assert.Equal((20, 12, 17), (first.maxZombies, second.remainZombie, Battle.totalZombie));
        Assert.Equal(8, Battle.MaxZombieSpawnInBattle(ZombieModel.Homeless));
        Assert.Equal(0, Battle.MaxZombieSpawnInBattle(ZombieModel.Dog));
    }

    [Fact]
    public void Zombies_spawn_one_after_another()
    {
        StartWithWaves(Row(1, 3, delay: 2));
        float pauseSeconds = Battle.currBattle!.timeRelaxPerWave;
        RunFor(pauseSeconds + 10);
        float waveStart = TestZombie.Spawned[0].spawnTime - 2;
        // The appearance takes one second, and a step at speed 1 another.
        Assert.Equal([2, 4, 6], TestZombie.Spawned.Select(zombie => MathF.Round((zombie.spawnTime - waveStart) * 10) / 10));
    }

    [Fact]
    public void No_zombie_spawns_while_the_field_is_full()
    {
        StartWithWaves(Row(1, 6, maximum: 2), Row(1, 6, position: 1, maximum: 2));
        int maximum = 0;
        RunFor(30, () => maximum = Math.Max(maximum, Battle.currZombieActive));
        Assert.Equal((2, 2), (maximum, TestZombie.Spawned.Count));
        TestZombie.Spawned[0].Die();
        RunFor(5);
        Assert.Equal(2, TestZombie.Spawned.Count);                               // a dying zombie still counts
        TestZombie.Spawned[0].RemoveFromBattle();
        RunFor(5);
        Assert.Equal(2, TestZombie.Spawned.Count);
        Assert.Equal(9, Battle.gamePlayWaves[0].remainZombie);
    }

    [Fact]
    public void No_zombie_spawns_where_another_one_still_stands()
    {
        StartWithWaves(Row(1, 2));
        RunUntil(() => TestZombie.Spawned.Count > 0);
        TestZombie.Spawned[0].Transform.Position = Vector3.UnitX;
        RunFor(5);
        Assert.Single(TestZombie.Spawned);
        TestZombie.Spawned[0].Transform.Position = Vector3.UnitX * 3;
        RunFor(0.1f);
        Assert.Equal(2, TestZombie.Spawned.Count);
    }

    [Fact]
    public void Zombies_use_the_free_space_of_a_wide_entrance()
    {
        const int Zombies = 12;
        StartWithWaves(Row(1, Zombies, maximum: Zombies));
        Battle.zombieSpawnPoints[0].LocalScale = new Vector3(2 * Gameplay.SpawnClearance + 0.2f, 1, 0);
        RunUntil(() => TestZombie.Spawned.Count > 0);
        TestZombie.Spawned[0].Transform.Position = Vector3.Zero;
        RunUntil(() => TestZombie.Spawned.Count == Zombies, 60);
        Assert.All(TestZombie.Spawned.Skip(1), static zombie => Assert.InRange(MathF.Abs(zombie.spawnPosition.X), Gameplay.SpawnClearance, 2));
    }

    [Fact]
    public void Developers_can_remove_only_spawned_zombies()
    {
        StartWithWaves(Row(1, 2, delay: 2));
        Battle.RemoveZombie();                                               // the zombies are pooled, but none has spawned
        RunUntil(() => TestZombie.Spawned.Count > 0);
        Battle.RemoveZombie();
        Assert.Equal((0, 1), (Battle.currZombieActive, Battle.gamePlayWaves[0].remainZombie));
    }

    [Fact]
    public void Waves_follow_each_other_and_the_last_kill_wins()
    {
        StartWithWaves(Row(1, 2), Row(2, 1));
        RunUntil(() =>
        {
            ClearBattle();
            return Battle.currWaveBattle > 0;
        });
        Assert.Equal(2, Battle.currentZombieDestroyed);
        RunUntil(() => TestZombie.Spawned.Count > 0);
        TestZombie.Spawned[0].Die();
        RunFor(1);
        Assert.Equal((true, false), (Game.IsWin, Battle.showwingame));
        TestZombie.Spawned[0].RemoveFromBattle();
        Assert.True(Battle.showwingame);
    }

    [Fact]
    public void Zombies_placed_at_the_start_do_not_spawn_again()
    {
        var placedZombies = Row(1, 2);
        placedZombies.spawnImmediately = 1;
        StartWithWaves(placedZombies, Row(1, 1, position: 1));
        Assert.Equal(2, TestZombie.Spawned.Count);
        RunFor(15);
        Assert.Equal((3, 0), (TestZombie.Spawned.Count, Battle.gamePlayWaves[0].remainZombie));
    }

    [Fact]
    public void A_zombie_that_cannot_spawn_does_not_block_the_battle()
    {
        StartWithWaves(Row(1, 1), Row(1, 1, position: 1));
        var broken = Battle.gamePlayWaves[0].zombieList[0];
        (broken.zombieType, broken.zombieTrans, broken.zombieBase) = (ZombieModel.Nurse, null, null);
        Game.zombilePool!.zombiePrefabs[(int)ZombieModel.Nurse] = null;
        RunFor(10, ClearBattle);
        Assert.Contains(Log.Errors, static error => error.Contains("cannot enter", StringComparison.Ordinal));
        Assert.True(Battle.showwingame && Game.IsWin);
    }

    /// <summary>Starts a battle of one wave and waits until all its zombies have spawned.</summary>
    void StartWithGoal(int goal, int zombies)
    {
        Battle.InitBattleData();
        Battle.UseChallenge = true;
        Battle.SetupChallengeChecker(goal);
        Battle.SetWaves([Row(1, zombies)], 1);
        Battle.StartInitBattle();
        StartSpawning(Battle);
        RunUntil(() => TestZombie.Spawned.Count == zombies, 10);
    }

    static void Escape(TestZombie zombie)
    {
        zombie.curBehaviorDetail = new ConfigZombieBehaviorRecord { EndAction = 1 };
        zombie.EndActionEffect();
        TestZombie.Spawned.Remove(zombie);
        Assert.True(zombie.isDespawned);
    }

    /// <summary>Two may escape, the others must die.</summary>
    [Theory]
    [InlineData(5, 2, true)]
    [InlineData(5, 3, false)]
    [InlineData(3, 3, false)]
    public void Escaped_zombies_lose_the_battle_only_if_there_are_too_many(int spawned, int escaped, bool isWon)
    {
        StartWithGoal(20, spawned);
        foreach (var zombie in TestZombie.Spawned.Take(escaped).ToArray())
            Escape(zombie);
        RunFor(1);
        ClearBattle();
        RunFor(1);
        Assert.Equal((isWon, isWon, !isWon), (Game.IsWin, Battle.showwingame, Battle.showlosegame));
    }

    /// <summary>Three must die, and none may escape.</summary>
    [Fact]
    public void An_escape_during_the_final_bullet_view_does_not_lose_the_battle()
    {
        StartWithGoal(24, 4);
        Battle.playingLastShotSniperStep = 3;
        foreach (var zombie in TestZombie.Spawned.Take(3))
            zombie.Die();
        Escape(TestZombie.Spawned[3]);
        RunFor(FrameSeconds);
        Assert.Equal((true, false), (Battle.EndIfWon(), Battle.showlosegame));
    }

    [Fact]
    public void A_dead_player_is_revived_when_the_goal_is_reached()
    {
        StartWithGoal(24, 4);
        Player.BeHit(5000, ZombieModel.None, null);
        foreach (var zombie in TestZombie.Spawned.Take(3))
            zombie.Die();
        Assert.Equal((true, 1, false), (Battle.showwingame, Player.curHP, Player.AlreadyDead()));
    }
}
