using System.Numerics;

namespace Morvane.Engine;

/// <summary>A rod with round ends, along one axis of its object; the height counts the ends.</summary>
public sealed class CapsuleCollider : Collider
{
    Vector3 center;
    float radius = 0.5f, height = 2;
    Axis axis = Axis.Y;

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

    public float Height
    {
        get => height;
        set
        {
            height = value;
            Change();
        }
    }

    public Axis Axis
    {
        get => axis;
        set
        {
            axis = value;
            Change();
        }
    }

    private protected override void Place(in Matrix4x4 world, Quaternion rotation, Vector3 scale)
    {
        // Solids of capsules lie along their own y.
        var (along, turn) = axis switch
        {
            Axis.X => (Vector3.UnitX, Quaternion.CreateFromAxisAngle(Vector3.UnitZ, MathF.PI / 2)),
            Axis.Y => (Vector3.UnitY, Quaternion.Identity),
            _ => (Vector3.UnitZ, Quaternion.CreateFromAxisAngle(Vector3.UnitX, MathF.PI / 2)),
        };
        var across = scale * (Vector3.One - along);
        float thickness = MathF.Abs(radius) * MathF.Max(across.X, MathF.Max(across.Y, across.Z));
        float half = MathF.Max(0, MathF.Abs(height) * Vector3.Dot(scale, along) / 2 - thickness);
        Pieces[0] = new RoundedBox(Vector3.Transform(center, world), rotation * turn, new Vector3(0, half, 0), thickness);
    }
}
