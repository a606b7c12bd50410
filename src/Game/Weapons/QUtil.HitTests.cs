using System.Diagnostics.CodeAnalysis;
using System.Numerics;
using Morvane.Engine;

namespace QProject;

// Hit tests of shots. The physics engine finds the bodies and objects along the line, nearest first; the hit boxes of each
// body, which are capsules, then give the parts. Searches for targets use the capsules alone.
public static partial class QUtil
{
    /// <summary>Shots with a smaller radius are cast as rays.</summary>
    const float MinSweepRadius = 0.2f;

    /// <summary>
    /// Radius of shots that should hit like a ray. It is not 0, so that impacts lie on the body, as those of thick shots do.
    /// </summary>
    const float RayRadius = 0.001f;

    /// <summary>Finds everything along the line that stops or slows a shot, nearest first.</summary>
    public static bool GetZombieColForGun(Vector3 lineStart, Vector3 lineEnd, float radius, out List<RayHit> raycastHits)
    {
        var offset = lineEnd - lineStart;
        raycastHits = [];
        Physics.SphereCastAll(lineStart, radius > MinSweepRadius ? radius : 0, offset, raycastHits, offset.Length(), GlobalLayersMask.GunMask);
        // Heads, wings and climbing bodies can be outside the collider that the physics engine tests.
        foreach (var zombie in Game.zombilePool.OrNull()?.zombiesSpawned ?? [])
            if (zombie.IsOnLine(lineStart, lineEnd, radius, out var hit))
                InsertUnlessKnown(hit, raycastHits);
        return raycastHits.Count > 0;
    }

    /// <summary>Inserts a hit in order of distance, unless its collider is in the list already.</summary>
    static void InsertUnlessKnown(RayHit hit, List<RayHit> hits)
    {
        int index = hits.Count;
        for (int i = hits.Count - 1; i >= 0; i--)
            if (hits[i].Collider == hit.Collider)
                return;
            else if (hits[i].Distance > hit.Distance)
                index = i;
        hits.Insert(index, hit);
    }

    /// <summary>
    /// Turns the result of <see cref="GetZombieColForGun"/> into impacts on body parts, shields, hats and objects. A shot
    /// penetrates up to its limit. The ground stops it, unless it pierces armour.
    /// </summary>
    public static bool GetZombiePartColForGun(Vector3 lineStart, Vector3 lineEnd, List<RayHit> raycastHits, float radius,
        int penetrateLimit, bool isArmorPiercing, [NotNull] ref List<BulletHit>? bulletHits)
    {
        bulletHits ??= [];
        bulletHits.Clear();
        if (IsAimedAtZombie(lineStart, lineEnd, raycastHits))
            radius = Math.Min(radius, RayRadius);
        int count = 0;
        for (int i = 0; i < raycastHits.Count && count < penetrateLimit; i++)
        {
            var hit = raycastHits[i];
            if (hit.Collider == null)
                continue;
            if (hit.Collider.GetComponent<ZombieBase>() is { } zombie)
            {
                zombie.IsBulletHit(lineStart, lineEnd, radius, ref bulletHits, penetrateLimit, isArmorPiercing, ref count);
                continue;
            }
            AddBulletHit(new BulletHit(hit.Collider.Transform, hit.Point, hit.Distance), ref bulletHits);
            count++;
            if (!isArmorPiercing && hit.Collider.SceneObject.Layer == (int)QLayer.Ground)
                break;
        }
        return count > 0;
    }

    /// <summary>
    /// Whether the exact line hits a zombie. If so, that zombie is hit, not what a thick shot would graze on its way.
    /// </summary>
    static bool IsAimedAtZombie(Vector3 lineStart, Vector3 lineEnd, List<RayHit> raycastHits)
    {
        foreach (var hit in raycastHits)
            if (hit.Collider == null)
                continue;
            else if (hit.Collider.GetComponent<ZombieBase>()?.IsOnLine(lineStart, lineEnd, radius: 0, out _) == true)
                return true;
            else if (hit.Collider.SceneObject.Layer == (int)QLayer.Ground)
                return false;
        return false;
    }

    /// <summary>Inserts an impact in order of distance, after others at the same distance.</summary>
    public static void AddBulletHit(BulletHit hit, ref List<BulletHit> bulletHits)
    {
        int index = bulletHits.Count;
        while (index > 0 && hit.distance < bulletHits[index - 1].distance)
            index--;
        bulletHits.Insert(index, hit);
    }

    /// <summary>Appends every collider that the shot hits, with its point, to the two lists.</summary>
    public static bool GetColForGun(Vector3 lineStart, Vector3 lineEnd, FastCollider[] fastColliders, float radius,
        ref List<Vector3> intersectPt, ref List<FastCollider> behitFastCollider)
    {
        foreach (var collider in fastColliders)
        {
            if (collider == null || !Intersects(collider, lineStart, lineEnd, radius, out var point))
                continue;
            intersectPt.Add(point);
            behitFastCollider.Add(collider);
        }
        return behitFastCollider.Count > 0;
    }

    /// <summary>Picks a random target for each pellet among the colliders within a cone, each at most once.</summary>
    public static bool GetColForShotGun(Vector3 lineStart, Vector3 lineEnd, FastCollider[] fastColliders, float radius,
        out List<Vector3> intersectPt, out List<FastCollider> behitFastCollider, float angle, int countBullet)
    {
        (intersectPt, behitFastCollider) = ([], []);
        var candidates = new List<(Vector3 Point, FastCollider Collider)>();
        foreach (var collider in fastColliders)
            if (collider != null && collider.IsCylindricalIntersect(lineStart, lineEnd, radius, out _, out var point)
                && Angles.Between(lineEnd - lineStart, point - lineStart) < angle)
                candidates.Add((point, collider));
        for (; countBullet > 0 && candidates.Count > 0; countBullet--)
        {
            int index = QSystem.random.Next(0, candidates.Count);
            intersectPt.Add(candidates[index].Point);
            behitFastCollider.Add(candidates[index].Collider);
            candidates.RemoveAt(index);
        }
        return behitFastCollider.Count > 0;
    }

    /// <summary>Finds the collider on the line whose hit point is nearest to a position.</summary>
    public static bool GetFirstColForSkill(Vector3 currentPos, Vector3 lineStart, Vector3 lineEnd, FastCollider[] fastColliders,
        float radius, out Vector3 intersectPt, [NotNullWhen(true)] out FastCollider? behitFastCollider)
    {
        (intersectPt, behitFastCollider) = (Vector3.Zero, null);
        float nearest = float.PositiveInfinity;
        foreach (var collider in fastColliders)
        {
            if (collider == null || !collider.IsCylindricalIntersect(lineStart, lineEnd, radius, out var point, out _))
                continue;
            float distanceSquared = Vector3.DistanceSquared(point, currentPos);
            if (distanceSquared < nearest)
                (nearest, intersectPt, behitFastCollider) = (distanceSquared, point, collider);
        }
        return behitFastCollider != null;
    }

    static bool Intersects(FastCollider collider, Vector3 lineStart, Vector3 lineEnd, float radius, out Vector3 point) => radius > 0
        ? collider.IsCylindricalIntersect(lineStart, lineEnd, radius, out point, out _)
        : collider.IsLineSegmentIntersect(lineStart, lineEnd, out point);
}
