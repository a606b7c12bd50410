using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>A capsule along a bone. Its ends and radius are in the bone's local space.</summary>
[PartOfComponent]
public sealed partial class FastColliderNode
{
    public Transform transform;
    public string name = "";
    public Vector3 firstPt, lastPt;
    public float radius;

    /// <summary>The ends in world space, as of <see cref="curFrame"/>.</summary>
    [Runtime] public Vector3 wFirstPt, wLastPt;

    /// <summary>The radius in world space, as of <see cref="curFrame"/>.</summary>
    [Runtime] public float wRadius;

    /// <summary>The frame in which the capsule's world position was last computed.</summary>
    [Runtime] public int curFrame = -1;

    public void Init(string name, Transform transform)
    {
        (this.name, this.transform) = (name, transform);
        (firstPt, lastPt, radius) = (Vector3.UnitX, -Vector3.UnitX, 0.5f);
    }

    public Vector3 GetWorldFirstPt() => transform.ToWorld(firstPt);

    public Vector3 GetWorldLastPt() => transform.ToWorld(lastPt);

    public float GetWorldRadius() => radius * transform.LossyScale.X;

    public Vector3 GetWorldCenter() => transform.ToWorld(firstPt + (lastPt - firstPt) * 0.5f);

    /// <summary>Whether a thin shot hits the capsule. The point lies on the line of the shot.</summary>
    public bool IsLineSegmentIntersect(Vector3 lineStart, Vector3 lineEnd, out Vector3 intersectPt)
    {
        float maxDistance = GetWorldRadius();
        return MathfEx.SqrDistanceSegmentToSegment(lineStart, lineEnd, GetWorldFirstPt(), GetWorldLastPt(), out intersectPt, out _)
            < maxDistance * maxDistance;
    }

    /// <summary>
    /// Whether a thick shot hits the capsule, whose world position is computed once per frame. The two points, on the line
    /// of the shot and on the capsule's axis, are moved towards the gun by the capsule's width.
    /// </summary>
    public bool IsCylindricalIntersect(Vector3 lineStart, Vector3 lineEnd, float radius, out Vector3 intersectPt, out Vector3 ptCollider)
    {
        if (curFrame != Clock.Frame)
        {
            (wFirstPt, wLastPt, wRadius) = (GetWorldFirstPt(), GetWorldLastPt(), GetWorldRadius());
            curFrame = Clock.Frame;
        }
        float maxDistance = wRadius + radius;
        if (MathfEx.SqrDistanceSegmentToSegment(lineStart, lineEnd, wFirstPt, wLastPt, out intersectPt, out ptCollider) >= maxDistance * maxDistance)
            return false;
        intersectPt = PullBack(lineStart, intersectPt);
        ptCollider = PullBack(lineStart, ptCollider);
        return true;
    }

    Vector3 PullBack(Vector3 from, Vector3 point)
    {
        float distance = Vector3.Distance(from, point);
        return distance > 0 ? from + (point - from) * (1 - 2 * wRadius / distance) : from;
    }
}
