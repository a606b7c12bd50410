using System.Numerics;
using Morvane.Engine;
using Morvane.Yard;
using QProject;
using Xunit;

namespace Morvane.Game.Tests.Zombies;

public class ZombieLifeTests : GameRun
{
    const float Step = 0.02f;

    readonly ZombieYard yard;

    public ZombieLifeTests()
    {
        ZombieYard.AddFloor();
        yard = new ZombieYard(new Vector3(0, 1.6f, 0));
    }

    /// <summary>Runs until something is so; answers the seconds that passed.</summary>
    static float Until(Func<bool> holds, float atMost = 20)
    {
        float begin = Clock.Time;
        while (!holds())
        {
            Assert.True(Clock.Time < begin + atMost, "it has not come to that");
            GameLoop.Frame(Step);
        }
        return Clock.Time - begin;
    }

    [Fact]
    public void A_zombie_comes_strikes_dies_and_returns_to_the_pool()
    {
        var zombie = yard.Send(ZombieModel.Homeless, 1000, new Vector3(0, 0, 6), 180);
        Until(() => zombie.livingState == ZombieLivingState.ZOMBIE_LIVING, 0.5f);
        Until(() => zombie.stateManager!.currentState == ZombieState.Move, 2);
        Until(() => zombie.stateManager!.currentState == ZombieState.Attack);
        Assert.InRange(Vector3.Distance(zombie.Transform.Position, Vector3.Zero), 0.5f, 1.5f);
        Until(() => yard.Player.dameTake > 0, 2);
        Assert.Equal(zombie.damage, yard.Player.dameTake);
        Assert.True(yard.Shoot(zombie, ZombiePart.Head, zombie.curHeadHP));
        Until(() => zombie.stateManager!.currentState == ZombieState.Dead, 1);
        Until(() => zombie.isDespawned, 8);
        Assert.Empty(yard.Pool.zombiesSpawned);
        Assert.Empty(Log.Errors);
    }
}
