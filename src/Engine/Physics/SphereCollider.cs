using System.Numerics;

namespace Morvane.Engine;

/// <summary>A sphere. If its object is scaled unevenly, the largest axis counts.</summary>
public sealed class SphereCollider : Collider
{
    public Vector3 Center { get; set => ChangeShape(ref field, value); }
    public float Radius { get; set => ChangeShape(ref field, value); } = 0.5f;

    private protected override void UpdateSolids(in Matrix4x4 world, Quaternion rotation, Vector3 scale) =>
        Solids[0] = new RoundedBox(Vector3.Transform(Center, world), rotation, Vector3.Zero,
            MathF.Abs(Radius) * MathF.Max(scale.X, MathF.Max(scale.Y, scale.Z)));
}
