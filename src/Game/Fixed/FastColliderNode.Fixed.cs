using System.Numerics;

namespace QProject;

public sealed partial class FastColliderNode
{
    public bool IsSphereOverlapped(Vector3 origin, float radius)
    {
        float reach = GetWorldRadius() + radius;
        return MathfEx.SqrDistancePointToSegment(origin, GetWorldFirstPt(), GetWorldLastPt(), out _) < reach * reach;
    }

    /// <summary>Uses the capsule's current position, even if it has moved since the first query in this frame.</summary>
    public bool SimulateIsCylindricalIntersect(Vector3 lineStart, Vector3 lineEnd, float radius, out Vector3 intersectPt, out Vector3 ptCollider)
    {
        curFrame = -1;
        return IsCylindricalIntersect(lineStart, lineEnd, radius, out intersectPt, out ptCollider);
    }

    public static Vector3 MulVec3(Vector3 a, Vector3 b) => a * b;
}
