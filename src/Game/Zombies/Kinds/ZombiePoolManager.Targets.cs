using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>Finds among all zombies those that an ability reaches, or that stand in somebody's way.</summary>
public sealed partial class ZombiePoolManager
{
    readonly List<ZombiePartDetectOnHit> hitLighting = [];

    /// <summary>For developers: whoever is alive burns. Bats can be struck only before they fly.</summary>
    public void KillAllActiveZombies()
    {
        foreach (var zombie in zombiesSpawned.ToArray())
        {
            var place = zombie.Transform.Position;
            var struckIn = zombie.Flies ? ZombieLivingState.ZOMBIE_INITIALIZED : ZombieLivingState.ZOMBIE_LIVING;
            if (zombie.livingState == struckIn)
                zombie.BeHitSkill(new Strike { Damage = 10_000_000, Point = place, Direction = place, Skill = AnimSkill.Fire });
        }
    }

    /// <summary>
    /// Where a lightning strikes that begins with a hit and leaps on, each time to the nearest whom it has not struck. The list is
    /// filled anew each time.
    /// </summary>
    public List<ZombiePartDetectOnHit> GetListColliderLighting(ZombiePartDetectOnHit firstHit, int numberHit, float distance)
    {
        hitLighting.Clear();
        foreach (var zombie in zombiesSpawned)
            zombie.lighting = false;
        var struck = firstHit.part is ZombiePart.Enviroment or ZombiePart.Stone ? null : firstHit.zombieRoot.OrNull()?.GetComponent<ZombieBase>();
        if (struck != null || firstHit.part is ZombiePart.Enviroment or ZombiePart.Stone)
            hitLighting.Add(firstHit);
        struck?.lighting = true;
        var origin = firstHit.Transform.Position;
        for (int i = 1; i < numberHit && FindNext(origin, distance) is { } next; i++)
        {
            next.lighting = true;
            hitLighting.Add(next.bodyPart!);
            origin = next.Transform.Position;
        }
        return hitLighting;
    }

    /// <summary>Whether anybody alive stands within so many metres of a place, or is about to. Flyers leave room on the ground.</summary>
    /// <param name="before">Only those who came before this one count.</param>
    public bool IsTaken(Vector3 place, float room, ZombieBase? before = null)
    {
        foreach (var other in zombiesSpawned)
            if (other is { isDeadAlready: false, Flies: false } && (before == null || other.uuid < before.uuid)
                && Vector3.DistanceSquared(other.willStartAction ? other.zombieStartPos : other.Transform.Position, place) < room * room)
                return true;
        return false;
    }

    ZombieBase? FindNext(Vector3 origin, float reach)
    {
        ZombieBase? nearest = null;
        foreach (var zombie in zombiesSpawned)
            if (!zombie.lighting && zombie.bodyPart != null && Vector3.Distance(zombie.Transform.Position, origin) is var distance && distance < reach)
                (nearest, reach) = (zombie, distance);
        return nearest;
    }

    /// <summary>Everything that shots looking for a target can meet: zombies, and walls.</summary>
    public FastCollider[] GetActiveFastColliders() => [.. GetComponentsInChildren<FastCollider>()];

    /// <summary>Others tell here that a zombie's volumes have changed. They are gathered when somebody asks.</summary>
    public void CacheActiveColliders() { }
}
