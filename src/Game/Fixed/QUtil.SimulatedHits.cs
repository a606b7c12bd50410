using System.Diagnostics.CodeAnalysis;
using System.Numerics;
using Morvane.Engine;

namespace QProject;

// What a simulated shot would hit.
public static partial class QUtil
{
    /// <summary>Finds the collider on a thin line whose hit is nearest to a position.</summary>
    public static bool GetFirstCollider(Vector3 currentPos, Vector3 lineStart, Vector3 lineEnd, FastCollider[] fastColliders,
        out Vector3 intersectPt, [NotNullWhen(true)] out FastCollider? behitFastCollider)
    {
        SimulateGetColForGun(lineStart, lineEnd, fastColliders, 0, out var points, out var colliders);
        (intersectPt, behitFastCollider) = points.Zip(colliders)
            .OrderBy(hit => Vector3.DistanceSquared(hit.First, currentPos)).FirstOrDefault();
        return behitFastCollider != null;
    }

    public static bool SimulateGetColForGun(Vector3 lineStart, Vector3 lineEnd, FastCollider[] fastColliders, float radius,
        out List<Vector3> intersectPt, out List<FastCollider> behitFastCollider)
    {
        (intersectPt, behitFastCollider) = ([], []);
        return GetColForGun(lineStart, lineEnd, fastColliders, radius, ref intersectPt, ref behitFastCollider);
    }

    /// <summary>Finds zombies and their equipment. If the radius is 0, the line is infinite.</summary>
    public static bool SimulateGetZombieColForGun(Vector3 lineStart, Vector3 lineEnd, float radius,
        out List<Vector3> intersectPts, out List<Collider> behitColliders)
    {
        var way = lineEnd - lineStart;
        var hits = new List<RayHit>();
        Physics.SphereCastAll(lineStart, radius, way, hits, radius > 0 ? way.Length() : float.PositiveInfinity,
            GlobalLayersMask.ZombieMask | GlobalLayersMask.EquipmentMask);
        (intersectPts, behitColliders) = ([.. hits.Select(static hit => hit.Point)], [.. hits.Select(static hit => hit.Collider)]);
        return hits.Count > 0;
    }

    public static bool SimulateGetZombiePartColForGun(Vector3 lineStart, Vector3 lineEnd, List<Collider> zombieColliders, float radius,
        out List<Vector3> intersectPt, out List<FastCollider> behitFastCollider)
    {
        (intersectPt, behitFastCollider) = ([], []);
        foreach (var collider in zombieColliders)
            foreach (var part in collider.OrNull()?.GetComponentsInChildren<FastCollider>() ?? [])
                if (part.IsCylindricalIntersect(lineStart, lineEnd, radius, out var point, out _))
                {
                    intersectPt.Add(point);
                    behitFastCollider.Add(part);
                }
        return behitFastCollider.Count > 0;
    }
}
