using System.Numerics;

namespace QProject;

public sealed partial class FastCollider
{
    public bool IsSphereOverlapped(Vector3 origin, float radius)
    {
        if (isActive)
            foreach (var node in colliderNodes)
                if (node.IsSphereOverlapped(origin, radius))
                    return true;
        return false;
    }

    /// <summary>Simulated shots hit no zombies.</summary>
    public bool SimulateIsCylindricalIntersect(Vector3 lineStart, Vector3 lineEnd, float radius, out Vector3 intersectPt, out Vector3 ptCollider)
    {
        intersectPt = ptCollider = Vector3.Zero;
        return false;
    }
}
