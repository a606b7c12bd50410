using System.Numerics;
using Morvane.Engine;

namespace QProject;

public sealed partial class ZombiePoolManager
{
    /// <summary>Spawns an inactive zombie, which the caller has to activate.</summary>
    public Transform? CacheZombieType(ZombieModel zombieType, int zombieId, Vector3 position, bool needInit, float biasHealth) =>
        SpawnFromPool(zombieType, zombieId, position, needInit, biasHealth, isActive: false);

    /// <summary>
    /// Always null, because colliders are not cached. <see cref="GetActiveFastColliders"/> finds the current ones.
    /// </summary>
    public FastCollider[]? GetZombieFastColliders() => null;

    public FastCollider[]? GetEnvironmentFastColliders() => null;

    /// <summary>Returns all zombies to the pool.</summary>
    public void DeSpawnAllZombie()
    {
        zombiesSpawned.Clear();
        pool?.DespawnAll();
    }
}
