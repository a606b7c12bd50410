using System.Numerics;
using Morvane.Engine;

namespace QProject;

// Finds the zombies that an ability reaches, or that block a position.
public sealed partial class ZombiePoolManager
{
    readonly List<ZombiePartDetectOnHit> hitLighting = [];

    /// <summary>For developers: burns all living zombies. Bats can only be hit before they fly.</summary>
    public void KillAllActiveZombies()
    {
        foreach (var zombie in zombiesSpawned.ToArray())
        {
            var position = zombie.Transform.Position;
            var requiredState = zombie.Flies ? ZombieLivingState.ZOMBIE_INITIALIZED : ZombieLivingState.ZOMBIE_LIVING;
            if (zombie.livingState == requiredState)
                zombie.BeHitSkill(new HitInfo { Damage = HitInfo.DeadlyDamage, Point = position, Direction = position, Skill = AnimSkill.Fire });
        }
    }

    /// <summary>
    /// Returns the parts that a lightning strike hits. It starts with the given hit, and always jumps to the nearest zombie
    /// that it has not hit yet. The list is reused.
    /// </summary>
    public List<ZombiePartDetectOnHit> GetListColliderLighting(ZombiePartDetectOnHit firstHit, int numberHit, float distance)
    {
        hitLighting.Clear();
        foreach (var zombie in zombiesSpawned)
            zombie.lighting = false;
        bool isObject = firstHit.part is ZombiePart.Enviroment or ZombiePart.Stone;
        var firstZombie = isObject ? null : firstHit.zombieRoot.OrNull()?.GetComponent<ZombieBase>();
        if (firstZombie != null || isObject)
            hitLighting.Add(firstHit);
        firstZombie?.lighting = true;
        var origin = firstHit.Transform.Position;
        for (int i = 1; i < numberHit && FindNearestForLightning(origin, distance) is { } next; i++)
        {
            next.lighting = true;
            hitLighting.Add(next.bodyPart!);
            origin = next.Transform.Position;
        }
        return hitLighting;
    }

    /// <summary>
    /// Whether a living zombie stands within this distance in metres of a position, or is about to
    /// appear there. Flying zombies do not count.
    /// </summary>
    /// <param name="newerZombie">If set, only zombies that spawned before this one count.</param>
    public bool IsOccupied(Vector3 position, float distance, ZombieBase? newerZombie = null)
    {
        foreach (var other in zombiesSpawned)
            if (other is { isDeadAlready: false, Flies: false } && (newerZombie == null || other.uuid < newerZombie.uuid)
                && Vector3.DistanceSquared(other.willStartAction ? other.zombieStartPos : other.Transform.Position, position) < distance * distance)
                return true;
        return false;
    }

    ZombieBase? FindNearestForLightning(Vector3 origin, float maxDistance)
    {
        ZombieBase? nearest = null;
        foreach (var zombie in zombiesSpawned)
        {
            if (zombie.lighting || zombie.bodyPart == null)
                continue;
            float distance = Vector3.Distance(zombie.Transform.Position, origin);
            if (distance < maxDistance)
                (nearest, maxDistance) = (zombie, distance);
        }
        return nearest;
    }

    /// <summary>Returns all hit boxes that searches for targets can find: those of zombies, and of walls.</summary>
    public FastCollider[] GetActiveFastColliders() => [.. GetComponentsInChildren<FastCollider>()];

    /// <summary>Called when the hit boxes of a zombie have changed. They are not cached, so there is nothing to do.</summary>
    public void CacheActiveColliders() { }
}
