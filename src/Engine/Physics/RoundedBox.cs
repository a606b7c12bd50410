using System.Numerics;
using Jitter2.Collision;
using Jitter2.Collision.Shapes;
using Jitter2.LinearMath;

namespace Morvane.Engine;

/// <summary>
/// The only solid that colliders consist of: a box whose edges are rounded by a radius. For a sphere the box
/// has no size, for a capsule only a length.
/// </summary>
readonly struct RoundedBox : ISupportMappable
{
    const float Near = 1e-4f, Thinnest = 1e-3f;

    public readonly Vector3 Center, Half, Low, High;
    public readonly Quaternion Rotation;
    public readonly float Radius;

    public RoundedBox(Vector3 center, Quaternion rotation, Vector3 half, float radius)
    {
        (Center, Rotation, Half, Radius) = (center, rotation, half, radius);
        var reach = new Vector3(radius)
            + Vector3.Abs(Vector3.Transform(new Vector3(half.X, 0, 0), rotation))
            + Vector3.Abs(Vector3.Transform(new Vector3(0, half.Y, 0), rotation))
            + Vector3.Abs(Vector3.Transform(new Vector3(0, 0, half.Z), rotation));
        (Low, High) = (center - reach, center + reach);
    }

    public float Volume => 8 * (Half.X + Radius) * (Half.Y + Radius) * (Half.Z + Radius);

    /// <summary>Whether a sweep hits the solid, and where it first does.</summary>
    public bool Intersects(in Sweep sweep, out float distance, out Vector3 normal)
    {
        var back = Quaternion.Conjugate(Rotation);
        var local = new Sweep(Vector3.Transform(sweep.Origin - Center, back), Vector3.Transform(sweep.Direction, back), 0, sweep.Length);
        float radius = Radius + sweep.Radius;
        normal = -sweep.Direction;
        if (!local.IntersectsBox(-Half, Half, radius, sweep.Length, out distance))
            return false;
        if (radius == 0)
        {
            if (distance > 0)
                normal = Vector3.Transform(FaceAt((local.Origin + local.Direction * distance) / Vector3.Max(Half, new Vector3(1e-6f))), Rotation);
            return true;
        }
        // The distance to a convex solid is a convex function of the path, so Newton's method approaches from one side only.
        for (int step = 0; step < 32; step++)
        {
            var point = local.Origin + local.Direction * distance;
            var away = point - Vector3.Clamp(point, -Half, Half);
            float gap = away.Length() - radius;
            if (gap < Near)
            {
                if (distance > 0)
                    normal = Vector3.Transform(Vector3.Normalize(away), Rotation);
                return true;
            }
            float approach = -Vector3.Dot(away, local.Direction) / (gap + radius);
            if (approach <= 0)
                return false;
            distance += gap / approach;
            if (distance > sweep.Length)
                return false;
        }
        return false;
    }

    /// <summary>Whether the bounding box of the solid overlaps another one.</summary>
    public bool IsNear(Vector3 low, Vector3 high) => Vector3.LessThanOrEqualAll(Low, high) && Vector3.GreaterThanOrEqualAll(High, low);

    public static bool Overlap(in RoundedBox one, in RoundedBox other) =>
        NarrowPhase.Overlap(one, other, ToJitter(one.Rotation), ToJitter(other.Rotation), one.Center, other.Center);

    /// <summary>Distance between two solids, negative if they overlap, and the midpoint of their nearest points.</summary>
    public static float Distance(in RoundedBox one, in RoundedBox other, out Vector3 between)
    {
        NarrowPhase.Collision(one, other, ToJitter(one.Rotation), ToJitter(other.Rotation), one.Center, other.Center,
            out var onOne, out var onOther, out _, out float depth);
        between = ((Vector3)onOne + (Vector3)onOther) / 2;
        return -depth;
    }

    public void SupportMap(in JVector direction, out JVector result)
    {
        Vector3 way = direction;
        var corner = new Vector3(MathF.CopySign(Half.X, way.X), MathF.CopySign(Half.Y, way.Y), MathF.CopySign(Half.Z, way.Z));
        result = corner + way * (Radius / MathF.Max(way.Length(), 1e-12f));
    }

    public void GetCenter(out JVector point) => point = default;

    /// <summary>The same solid for the simulation, in the local space of a body with this origin and rotation.</summary>
    public RigidBodyShape ToShape(Vector3 origin, Quaternion rotation)
    {
        var back = Quaternion.Conjugate(rotation);
        RigidBodyShape shape = Radius == 0 ? new BoxShape(Vector3.Max(Half * 2, new Vector3(Thinnest)))
            : Half.Y == 0 ? new SphereShape(Radius)
            : new CapsuleShape(Radius, Half.Y * 2);
        return new TransformedShape(shape, Vector3.Transform(Center - origin, back),
            JMatrix.CreateFromQuaternion(ToJitter(back * Rotation)));
    }

    public static JQuaternion ToJitter(Quaternion rotation) => new(rotation.X, rotation.Y, rotation.Z, rotation.W);

    public static Quaternion FromJitter(JQuaternion rotation) => new(rotation.X, rotation.Y, rotation.Z, rotation.W);

    static Vector3 FaceAt(Vector3 share)
    {
        var size = Vector3.Abs(share);
        return size.X >= size.Y && size.X >= size.Z ? new Vector3(MathF.Sign(share.X), 0, 0)
            : size.Y >= size.Z ? new Vector3(0, MathF.Sign(share.Y), 0)
            : new Vector3(0, 0, MathF.Sign(share.Z));
    }
}
