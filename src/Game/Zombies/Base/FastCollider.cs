using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>
/// The hit box of a body part or wall: a few capsules that follow a bone, tested without the physics engine.
/// <see cref="AddColliderFast"/> adds them to a human skeleton.
/// </summary>
public sealed partial class FastCollider : Component
{
    public List<FastColliderNode> colliderNodes = [];

    /// <summary>Whether shots can hit it.</summary>
    public bool isActive = true;

    /// <summary>For walls the radius of thick shots is ignored.</summary>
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
