using Xunit;

namespace Morvane.Game.Tests.Battle;

/// <summary>A boss's servants spawn again as soon as the boss is alone.</summary>
public class BossWaveTests() : BattleTest(battle: 10)
{
    [Fact]
    public void A_late_servant_does_not_spawn_twice()
    {
        StartWithWaves(Row(1, 1), Row(1, 1, position: 1, delay: 4));
        RunUntil(static () => TestZombie.Spawned.Count == 2);
        var (boss, servant) = (TestZombie.Spawned[0], TestZombie.Spawned[1]);
        servant.Die();
        servant.RemoveFromBattle();
        RunUntil(static () => TestZombie.Spawned.Count == 2);
        var lateServant = TestZombie.Spawned[1];
        RunFor(5);
        Assert.Equal([boss, lateServant], TestZombie.Spawned);
        lateServant.Die();
        lateServant.RemoveFromBattle();
        RunUntil(static () => TestZombie.Spawned.Count == 3);
        Assert.Equal(3, Battle.currZombieActive);
    }
}
