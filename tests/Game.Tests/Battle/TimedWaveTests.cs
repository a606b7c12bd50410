using Xunit;

namespace Morvane.Game.Tests.Battle;

/// <summary>Tests battles in which each zombie has its own spawn time.</summary>
public class TimedWaveTests() : BattleTest(battle: 9)
{
    [Fact]
    public void An_overdue_zombie_spawns_immediately_and_delays_the_next()
    {
        StartWithWaves(Row(1, 2), Row(1, 1, delay: 4));
        Assert.True(Battle.UseSpawnZombieV2);
        RunFor(Battle.currBattle!.timeRelaxPerWave + 15);
        float firstSpawnTime = TestZombie.Spawned[0].spawnTime;
        // Both zombies of the first row are due at 0, and each spawn takes two seconds. The
        // last zombie then waits its four seconds.
        Assert.Equal([0, 2, 8], TestZombie.Spawned.Select(zombie => MathF.Round(zombie.spawnTime - firstSpawnTime)));
    }

    [Fact]
    public void Zombies_due_at_the_same_time_respect_the_maximum_number()
    {
        StartWithWaves(Row(1, 1, delay: 2, maximum: 2), Row(1, 1, position: 1, delay: 2, maximum: 2), Row(1, 1, position: 2, delay: 2, maximum: 2));
        RunFor(Battle.currBattle!.timeRelaxPerWave + 5);
        Assert.Equal(2, TestZombie.Spawned.Count);
        ClearBattle();
        RunFor(FrameSeconds);
        Assert.Single(TestZombie.Spawned);
    }
}
