using System.Numerics;

namespace Morvane.Engine;

/// <summary>A ray, or the path of a sphere through space.</summary>
readonly struct Sweep
{
    /// <summary>Metres to which the bounding box of an infinite path is limited.</summary>
    const float MaxBoxLength = 1e6f;

    public readonly Vector3 Origin, Direction, InverseDirection;
    public readonly float Radius, Length;

    public Sweep(Vector3 origin, Vector3 direction, float radius, float length)
    {
        Origin = origin;
        Direction = direction.LengthSquared() > 0 ? Vector3.Normalize(direction) : Vector3.Zero;
        InverseDirection = new Vector3(Invert(Direction.X), Invert(Direction.Y), Invert(Direction.Z));
        Radius = radius;
        Length = Direction == Vector3.Zero ? 0 : length;
    }

    /// <summary>The bounding box of the whole path.</summary>
    public (Vector3 Low, Vector3 High) BoundingBox
    {
        get
        {
            var end = Origin + Direction * MathF.Min(Length, MaxBoxLength);
            return (Vector3.Min(Origin, end) - new Vector3(Radius), Vector3.Max(Origin, end) + new Vector3(Radius));
        }
    }

    /// <summary>Whether the path enters a box that is extended by a radius, and the distance until it does.</summary>
    public bool IntersectsBox(Vector3 low, Vector3 high, float radius, float maxDistance, out float distance)
    {
        var toLow = (low - new Vector3(radius) - Origin) * InverseDirection;
        var toHigh = (high + new Vector3(radius) - Origin) * InverseDirection;
        // There are no NaNs here, so the faster native min and max are safe.
        var near = Vector3.MinNative(toLow, toHigh);
        var far = Vector3.MaxNative(toLow, toHigh);
        distance = float.MaxNative(float.MaxNative(near.X, near.Y), float.MaxNative(near.Z, 0));
        return distance <= float.MinNative(float.MinNative(far.X, far.Y), float.MinNative(far.Z, maxDistance));
    }

    // Never infinite, because for a ray along the side of a box that would result in 0 times infinity.
    static float Invert(float value) => 1 / (MathF.Abs(value) < 1e-12f ? 1e-12f : value);
}
