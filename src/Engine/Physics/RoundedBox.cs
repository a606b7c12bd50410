using System.Numerics;
using Jitter2.Collision;
using Jitter2.Collision.Shapes;
using Jitter2.LinearMath;

namespace Morvane.Engine;

/// <summary>
/// The only solid that colliders consist of: a box whose edges are rounded by a radius. For a sphere the box
/// has no size, for a capsule only a length along its y axis.
/// </summary>
readonly struct RoundedBox : ISupportMappable
{
    /// <summary>Distance in metres at which a sweep counts as touching the solid.</summary>
    const float Tolerance = 1e-4f;

    /// <summary>Minimum size in metres of a simulated box, which must not be flat.</summary>
    const float MinSize = 1e-3f;

    public readonly Vector3 Center, HalfSize, Low, High;
    public readonly Quaternion Rotation;
    public readonly float Radius;

    public RoundedBox(Vector3 center, Quaternion rotation, Vector3 halfSize, float radius)
    {
        (Center, Rotation, HalfSize, Radius) = (center, rotation, halfSize, radius);
        var extent = new Vector3(radius)
            + Vector3.Abs(Vector3.Transform(new Vector3(halfSize.X, 0, 0), rotation))
            + Vector3.Abs(Vector3.Transform(new Vector3(0, halfSize.Y, 0), rotation))
            + Vector3.Abs(Vector3.Transform(new Vector3(0, 0, halfSize.Z), rotation));
        (Low, High) = (center - extent, center + extent);
    }

    /// <summary>Volume of the box around the solid, which is precise enough for a centre of mass.</summary>
    public float Volume => 8 * (HalfSize.X + Radius) * (HalfSize.Y + Radius) * (HalfSize.Z + Radius);

    /// <summary>Whether a sweep hits the solid, and where it first does.</summary>
    public bool Intersects(in Sweep sweep, out float distance, out Vector3 normal)
    {
        var inverseRotation = Quaternion.Conjugate(Rotation);
        var local = new Sweep(Vector3.Transform(sweep.Origin - Center, inverseRotation), Vector3.Transform(sweep.Direction, inverseRotation), 0, sweep.Length);
        float radius = Radius + sweep.Radius;
        normal = -sweep.Direction;
        if (!local.IntersectsBox(-HalfSize, HalfSize, radius, sweep.Length, out distance))
            return false;
        if (radius == 0)
        {
            if (distance > 0)
                normal = Vector3.Transform(GetFaceNormal((local.Origin + local.Direction * distance) / Vector3.Max(HalfSize, new Vector3(1e-6f))), Rotation);
            return true;
        }
        // The distance to a convex solid is a convex function of the path, so Newton's method approaches from one side only.
        for (int step = 0; step < 32; step++)
        {
            var point = local.Origin + local.Direction * distance;
            var offset = point - Vector3.Clamp(point, -HalfSize, HalfSize);
            float gap = offset.Length() - radius;
            if (gap < Tolerance)
            {
                if (distance > 0)
                    normal = Vector3.Transform(Vector3.Normalize(offset), Rotation);
                return true;
            }
            float approach = -Vector3.Dot(offset, local.Direction) / (gap + radius);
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
    public static float Distance(in RoundedBox one, in RoundedBox other, out Vector3 midpoint)
    {
        NarrowPhase.Collision(one, other, ToJitter(one.Rotation), ToJitter(other.Rotation), one.Center, other.Center,
            out var pointOnOne, out var pointOnOther, out _, out float depth);
        midpoint = ((Vector3)pointOnOne + (Vector3)pointOnOther) / 2;
        return -depth;
    }

    public void SupportMap(in JVector direction, out JVector result)
    {
        Vector3 vector = direction;
        var corner = new Vector3(MathF.CopySign(HalfSize.X, vector.X), MathF.CopySign(HalfSize.Y, vector.Y), MathF.CopySign(HalfSize.Z, vector.Z));
        result = corner + vector * (Radius / MathF.Max(vector.Length(), 1e-12f));
    }

    public void GetCenter(out JVector point) => point = default;

    /// <summary>The same solid for the simulation, in the local space of a body with this origin and rotation.</summary>
    public RigidBodyShape ToShape(Vector3 origin, Quaternion rotation)
    {
        var inverseRotation = Quaternion.Conjugate(rotation);
        RigidBodyShape shape = Radius == 0 ? new BoxShape(Vector3.Max(HalfSize * 2, new Vector3(MinSize)))
            : HalfSize.Y == 0 ? new SphereShape(Radius)
            : new CapsuleShape(Radius, HalfSize.Y * 2);
        return new TransformedShape(shape, Vector3.Transform(Center - origin, inverseRotation),
            JMatrix.CreateFromQuaternion(ToJitter(inverseRotation * Rotation)));
    }

    public static JQuaternion ToJitter(Quaternion rotation) => new(rotation.X, rotation.Y, rotation.Z, rotation.W);

    public static Quaternion FromJitter(JQuaternion rotation) => new(rotation.X, rotation.Y, rotation.Z, rotation.W);

    /// <summary>Returns the normal of the face on which a point lies. The point is scaled so that all faces are at -1 or 1.</summary>
    static Vector3 GetFaceNormal(Vector3 point)
    {
        var absolute = Vector3.Abs(point);
        return absolute.X >= absolute.Y && absolute.X >= absolute.Z ? new Vector3(MathF.Sign(point.X), 0, 0)
            : absolute.Y >= absolute.Z ? new Vector3(0, MathF.Sign(point.Y), 0)
            : new Vector3(0, 0, MathF.Sign(point.Z));
    }
}
