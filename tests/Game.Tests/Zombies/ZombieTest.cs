using System.Numerics;
using Morvane.Yard;
using QProject;

namespace Morvane.Game.Tests.Zombies;

/// <summary>A player on an empty field, on which a test spawns zombies.</summary>
public abstract class ZombieTest : GameTest
{
    private protected readonly ZombieYard yard;

    /// <summary>An obstacle without a model.</summary>
    private protected sealed class Door : ObstacleBase;

    protected ZombieTest()
    {
        ZombieYard.AddFloor();
        yard = new ZombieYard(new Vector3(0, 1.6f, 0));
    }
}
