using System.Numerics;

namespace Morvane.Engine;

/// <summary>A capsule along one axis of its object. The height includes the round ends.</summary>
public sealed class CapsuleCollider : Collider
{
    public Vector3 Center { get; set => ChangeShape(ref field, value); }
    public float Radius { get; set => ChangeShape(ref field, value); } = 0.5f;
    public float Height { get; set => ChangeShape(ref field, value); } = 2;
    public Axis Axis { get; set => ChangeShape(ref field, value); } = Axis.Y;

    private protected override void UpdateSolids(in Matrix4x4 world, Quaternion rotation, Vector3 scale)
    {
        // The solid of a capsule always lies along its own y axis.
        var (along, axisRotation) = Axis switch
        {
            Axis.X => (Vector3.UnitX, Quaternion.CreateFromAxisAngle(Vector3.UnitZ, MathF.PI / 2)),
            Axis.Y => (Vector3.UnitY, Quaternion.Identity),
            _ => (Vector3.UnitZ, Quaternion.CreateFromAxisAngle(Vector3.UnitX, MathF.PI / 2)),
        };
        var crossScale = scale * (Vector3.One - along);
        float radius = MathF.Abs(Radius) * MathF.Max(crossScale.X, MathF.Max(crossScale.Y, crossScale.Z));
        float halfLength = MathF.Max(0, MathF.Abs(Height) * Vector3.Dot(scale, along) / 2 - radius);
        Solids[0] = new RoundedBox(Vector3.Transform(Center, world), rotation * axisRotation, new Vector3(0, halfLength, 0), radius);
    }
}
