using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>
/// What shots meet of a body part or a wall: a few capsules that follow a bone, tested without the physics engine.
/// <see cref="AddColliderFast"/> puts a set of them on a human skeleton.
/// </summary>
public sealed partial class FastCollider : Component
{
    public List<FastColliderNode> colliderNodes = [];

    /// <summary>An inactive one meets nothing.</summary>
    public bool isActive = true;

    /// <summary>Walls stop a thick shot only where a thin one would hit.</summary>
    public bool isWall;

    public bool IsLineSegmentIntersect(Vector3 lineStart, Vector3 lineEnd, out Vector3 intersectPt)
    {
        if (isActive)
            foreach (var node in colliderNodes)
                if (node.IsLineSegmentIntersect(lineStart, lineEnd, out intersectPt))
                    return true;
        intersectPt = Vector3.Zero;
        return false;
    }

    public bool IsCylindricalIntersect(Vector3 lineStart, Vector3 lineEnd, float radius, out Vector3 intersectPt, out Vector3 ptCollider)
    {
        intersectPt = ptCollider = Vector3.Zero;
        if (!isActive)
            return false;
        foreach (var node in colliderNodes)
            if (node.IsCylindricalIntersect(lineStart, lineEnd, isWall ? 0 : radius, out intersectPt, out ptCollider))
                return true;
        return false;
    }
}
