using System.Numerics;

namespace Morvane.Engine;

/// <summary>A ball; on an unevenly stretched object the longest side counts.</summary>
public sealed class SphereCollider : Collider
{
    Vector3 center;
    float radius = 0.5f;

    public Vector3 Center
    {
        get => center;
        set
        {
            center = value;
            Change();
        }
    }

    public float Radius
    {
        get => radius;
        set
        {
            radius = value;
            Change();
        }
    }

    private protected override void Place(in Matrix4x4 world, Quaternion rotation, Vector3 scale) =>
        Pieces[0] = new RoundedBox(Vector3.Transform(center, world), rotation, Vector3.Zero,
            MathF.Abs(radius) * MathF.Max(scale.X, MathF.Max(scale.Y, scale.Z)));
}
