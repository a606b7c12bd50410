using System.Numerics;

namespace Morvane.Engine;

/// <summary>A capsule along one axis of its object. The height includes the round ends.</summary>
public sealed class CapsuleCollider : Collider
{
    public Vector3 Center { get; set => Change(ref field, value); }
    public float Radius { get; set => Change(ref field, value); } = 0.5f;
    public float Height { get; set => Change(ref field, value); } = 2;
    public Axis Axis { get; set => Change(ref field, value); } = Axis.Y;

    private protected override void UpdatePieces(in Matrix4x4 world, Quaternion rotation, Vector3 scale)
    {
        // The solid of a capsule always lies along its own y axis.
        var (along, turn) = Axis switch
        {
            Axis.X => (Vector3.UnitX, Quaternion.CreateFromAxisAngle(Vector3.UnitZ, MathF.PI / 2)),
            Axis.Y => (Vector3.UnitY, Quaternion.Identity),
            _ => (Vector3.UnitZ, Quaternion.CreateFromAxisAngle(Vector3.UnitX, MathF.PI / 2)),
        };
        var across = scale * (Vector3.One - along);
        float thickness = MathF.Abs(Radius) * MathF.Max(across.X, MathF.Max(across.Y, across.Z));
        float half = MathF.Max(0, MathF.Abs(Height) * Vector3.Dot(scale, along) / 2 - thickness);
        Pieces[0] = new RoundedBox(Vector3.Transform(Center, world), rotation * turn, new Vector3(0, half, 0), thickness);
    }
}
