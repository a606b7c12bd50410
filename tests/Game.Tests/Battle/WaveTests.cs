using System.Numerics;
using Morvane.Engine;
using QProject;
using Xunit;

namespace Morvane.Game.Tests.Battle;

public class WaveTests : BattleRun
{
    [Fact]
    public void Table_rows_become_zombies_with_spawn_time_and_entrance()
    {
        BeginWith(Row(1, 3, wait: 2, between: 1.5f), Row(1, 2, position: 7, most: 30), Row(2, 12));
        var (first, second) = (Field.gamePlayWaves[0], Field.gamePlayWaves[1]);
        Assert.Equal([2, 3.5f, 5, 0, 0], first.zombies.Select(zombie => zombie.delayTime));
        Assert.Equal([0, 0, 0, 0, 0], first.zombieSpawnPointList);          // the scene has only five entrances, so 7 becomes 0
        Assert.Equal([5, 6, 7], second.zombieIndexList.Take(3));
        Assert.Equal((20, 12, 17), (first.maxZombies, second.remainZombie, Field.totalZombie));
        Assert.Equal(8, Field.MaxZombieSpawnInBattle(ZombieModel.Homeless));
        Assert.Equal(0, Field.MaxZombieSpawnInBattle(ZombieModel.Dog));
    }

    [Fact]
    public void Zombies_spawn_one_after_another()
    {
        BeginWith(Row(1, 3, wait: 2));
        float relax = Field.currBattle!.timeRelaxPerWave;
        Pass(relax + 10);
        float opened = Extra.OnField[0].cameAt - 2;
        // The appearance takes one second, and a step at speed 1 another.
        Assert.Equal([2, 4, 6], Extra.OnField.Select(zombie => MathF.Round((zombie.cameAt - opened) * 10) / 10));
    }

    [Fact]
    public void No_zombie_spawns_while_the_field_is_full()
    {
        BeginWith(Row(1, 6, most: 2), Row(1, 6, position: 1, most: 2));
        int most = 0;
        Pass(30, () => most = Math.Max(most, Field.currZombieActive));
        Assert.Equal((2, 2), (most, Extra.OnField.Count));
        Extra.OnField[0].Die();
        Pass(5);
        Assert.Equal(2, Extra.OnField.Count);                               // a dying zombie still counts
        Extra.OnField[0].Leave();
        Pass(5);
        Assert.Equal(2, Extra.OnField.Count);
        Assert.Equal(9, Field.gamePlayWaves[0].remainZombie);
    }

    [Fact]
    public void No_zombie_spawns_where_another_one_still_stands()
    {
        BeginWith(Row(1, 2));
        Until(() => Extra.OnField.Count > 0);
        Extra.OnField[0].Transform.Position = Vector3.UnitX;
        Pass(5);
        Assert.Single(Extra.OnField);
        Extra.OnField[0].Transform.Position = Vector3.UnitX * 3;
        Pass(0.1f);
        Assert.Equal(2, Extra.OnField.Count);
    }

    [Fact]
    public void Zombies_use_the_free_space_of_a_wide_entrance()
    {
        const int Zombies = 12;
        BeginWith(Row(1, Zombies, most: Zombies));
        Field.zombieSpawnPoints[0].LocalScale = new Vector3(2 * Gameplay.SpawnClearance + 0.2f, 1, 0);
        Until(() => Extra.OnField.Count > 0);
        Extra.OnField[0].Transform.Position = Vector3.Zero;
        Until(() => Extra.OnField.Count == Zombies, 60);
        Assert.All(Extra.OnField.Skip(1), static zombie => Assert.InRange(MathF.Abs(zombie.cameTo.X), Gameplay.SpawnClearance, 2));
    }

    [Fact]
    public void Developers_can_remove_only_spawned_zombies()
    {
        BeginWith(Row(1, 2, wait: 2));
        Field.RemoveZombie();                                               // the zombies are pooled, but none has spawned
        Until(() => Extra.OnField.Count > 0);
        Field.RemoveZombie();
        Assert.Equal((0, 1), (Field.currZombieActive, Field.gamePlayWaves[0].remainZombie));
    }

    [Fact]
    public void Waves_follow_each_other_and_the_last_kill_wins()
    {
        BeginWith(Row(1, 2), Row(2, 1));
        Until(() =>
        {
            ClearField();
            return Field.currWaveBattle > 0;
        });
        Assert.Equal(2, Field.currentZombieDestroyed);
        Until(() => Extra.OnField.Count > 0);
        Extra.OnField[0].Die();
        Pass(1);
        Assert.Equal((true, false), (Game.IsWin, Field.showwingame));
        Extra.OnField[0].Leave();
        Assert.True(Field.showwingame);
    }

    [Fact]
    public void Zombies_placed_at_the_start_do_not_spawn_again()
    {
        var there = Row(1, 2);
        there.spawnImmediately = 1;
        BeginWith(there, Row(1, 1, position: 1));
        Assert.Equal(2, Extra.OnField.Count);
        Pass(15);
        Assert.Equal((3, 0), (Extra.OnField.Count, Field.gamePlayWaves[0].remainZombie));
    }

    [Fact]
    public void A_zombie_that_cannot_spawn_does_not_block_the_battle()
    {
        BeginWith(Row(1, 1), Row(1, 1, position: 1));
        var broken = Field.gamePlayWaves[0].zombieList[0];
        (broken.zombieType, broken.zombieTrans, broken.zombieBase) = (ZombieModel.Nurse, null, null);
        Game.zombilePool!.zombiePrefabs[(int)ZombieModel.Nurse] = null;
        Pass(10, ClearField);
        Assert.Contains(Log.Errors, static error => error.Contains("cannot enter", StringComparison.Ordinal));
        Assert.True(Field.showwingame && Game.IsWin);
    }

    /// <summary>Starts a battle of one wave and waits until all its zombies have spawned.</summary>
    void BeginWithGoal(int goal, int zombies)
    {
        Field.InitBattleData();
        Field.UseChallenge = true;
        Field.SetupChallengeChecker(goal);
        Field.SetWaves([Row(1, zombies)], 1);
        Field.StartInitBattle();
        Start(Field);
        Until(() => Extra.OnField.Count == zombies, 10);
    }

    static void Escape(Extra zombie)
    {
        zombie.curBehaviorDetail = new ConfigZombieBehaviorRecord { EndAction = 1 };
        zombie.EndActionEffect();
        Extra.OnField.Remove(zombie);
        Assert.True(zombie.isDespawned);
    }

    /// <summary>Two may escape, the others must die.</summary>
    [Theory]
    [InlineData(5, 2, true)]
    [InlineData(5, 3, false)]
    [InlineData(3, 3, false)]
    public void Escaped_zombies_lose_the_battle_only_if_there_are_too_many(int came, int escaped, bool isWon)
    {
        BeginWithGoal(20, came);
        foreach (var zombie in Extra.OnField.Take(escaped).ToArray())
            Escape(zombie);
        Pass(1);
        ClearField();
        Pass(1);
        Assert.Equal((isWon, isWon, !isWon), (Game.IsWin, Field.showwingame, Field.showlosegame));
    }

    /// <summary>Three must die, and none may escape.</summary>
    [Fact]
    public void An_escape_during_the_final_bullet_view_does_not_lose_the_battle()
    {
        BeginWithGoal(24, 4);
        Field.playingLastShotSniperStep = 3;
        foreach (var zombie in Extra.OnField.Take(3))
            zombie.Die();
        Escape(Extra.OnField[3]);
        Pass(Step);
        Assert.Equal((true, false), (Field.EndIfWon(), Field.showlosegame));
    }

    [Fact]
    public void A_dead_player_is_revived_when_the_goal_is_reached()
    {
        BeginWithGoal(24, 4);
        Player.BeHit(5000, ZombieModel.None, null);
        foreach (var zombie in Extra.OnField.Take(3))
            zombie.Die();
        Assert.Equal((true, 1, false), (Field.showwingame, Player.curHP, Player.AlreadyDead()));
    }
}
