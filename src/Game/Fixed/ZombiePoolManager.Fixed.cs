using System.Numerics;
using Morvane.Engine;

namespace QProject;

public sealed partial class ZombiePoolManager
{
    /// <summary>Takes a zombie out of the pool that sleeps until somebody activates it.</summary>
    public Transform? CacheZombieType(ZombieModel zombieType, int zombieId, Vector3 position, bool needInit, float biasHealth) =>
        Take(zombieType, zombieId, position, needInit, biasHealth, isAwake: false);

    /// <summary>None are kept: <see cref="GetActiveFastColliders"/> looks for those of the moment.</summary>
    public FastCollider[]? GetZombieFastColliders() => null;

    public FastCollider[]? GetEnvironmentFastColliders() => null;

    /// <summary>Takes everybody back, to be sent out again.</summary>
    public void DeSpawnAllZombie()
    {
        zombiesSpawned.Clear();
        pool?.DespawnAll();
    }
}
