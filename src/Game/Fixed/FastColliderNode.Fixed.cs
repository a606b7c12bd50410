using System.Numerics;

namespace QProject;

public sealed partial class FastColliderNode
{
    public bool IsSphereOverlapped(Vector3 origin, float radius)
    {
        float reach = GetWorldRadius() + radius;
        return MathfEx.SqrDistancePointToSegment(origin, GetWorldFirstPt(), GetWorldLastPt(), out _) < reach * reach;
    }
}
