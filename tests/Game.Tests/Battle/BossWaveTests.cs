using Xunit;

namespace Morvane.Game.Tests.Battle;

/// <summary>A boss's servants spawn again as soon as the boss is alone.</summary>
public class BossWaveTests() : BattleRun(battle: 10)
{
    [Fact]
    public void A_late_servant_does_not_spawn_twice()
    {
        BeginWith(Row(1, 1), Row(1, 1, position: 1, wait: 4));
        Until(static () => Extra.OnField.Count == 2);
        var (boss, first) = (Extra.OnField[0], Extra.OnField[1]);
        first.Die();
        first.Leave();
        Until(static () => Extra.OnField.Count == 2);
        var late = Extra.OnField[1];
        Pass(5);
        Assert.Equal([boss, late], Extra.OnField);
        late.Die();
        late.Leave();
        Until(static () => Extra.OnField.Count == 3);
        Assert.Equal(3, Field.currZombieActive);
    }
}
