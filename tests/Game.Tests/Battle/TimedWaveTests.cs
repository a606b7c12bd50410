using Xunit;

namespace Morvane.Game.Tests.Battle;

/// <summary>Tests battles in which each zombie has its own spawn time.</summary>
public class TimedWaveTests() : BattleRun(battle: 9)
{
    [Fact]
    public void An_overdue_zombie_spawns_immediately_and_delays_the_next()
    {
        BeginWith(Row(1, 2), Row(1, 1, wait: 4));
        Assert.True(Field.UseSpawnZombieV2);
        Pass(Field.currBattle!.timeRelaxPerWave + 15);
        float first = Extra.OnField[0].cameAt;
        // Both zombies of the first row are due at 0, and each spawn takes two seconds. The
        // last zombie then waits its four seconds.
        Assert.Equal([0, 2, 8], Extra.OnField.Select(zombie => MathF.Round(zombie.cameAt - first)));
    }

    [Fact]
    public void Zombies_due_at_the_same_time_respect_the_maximum_number()
    {
        BeginWith(Row(1, 1, wait: 2, most: 2), Row(1, 1, position: 1, wait: 2, most: 2), Row(1, 1, position: 2, wait: 2, most: 2));
        Pass(Field.currBattle!.timeRelaxPerWave + 5);
        Assert.Equal(2, Extra.OnField.Count);
        ClearField();
        Pass(Step);
        Assert.Single(Extra.OnField);
    }
}
