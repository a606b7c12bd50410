using System.Numerics;

namespace Morvane.Engine;

/// <summary>Where a ray or a moving sphere hit a collider. The distance is measured along the ray.</summary>
public readonly record struct RayHit(Collider Collider, Vector3 Point, Vector3 Normal, float Distance)
{
    public Transform Transform => Collider.Transform;
}
