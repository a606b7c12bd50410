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
}
