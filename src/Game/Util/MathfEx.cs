using System.Numerics;

namespace GFramework;

/// <summary>Distances between points and segments. They are squared, which saves the square root.</summary>
public static partial class MathfEx
{
    public const float SMALL_NUM = 0.000001f;

    /// <summary>Whether a point is within a distance of another one.</summary>
    public static bool Approx(Vector3 val, Vector3 about, float range) => Vector3.DistanceSquared(val, about) < range * range;

    /// <summary>Smoothstep from 0 to 1. Input outside that range is clamped.</summary>
    public static float Smooth(float fraction)
    {
        fraction = Math.Clamp(fraction, 0, 1);
        return fraction * fraction * (3 - 2 * fraction);
    }

    /// <summary>Returns the squared distance between two line segments, and the closest points on both.</summary>
    public static float SqrDistanceSegmentToSegment(Vector3 start1, Vector3 end1, Vector3 start2, Vector3 end2,
        out Vector3 closestPt1, out Vector3 closestPt2)
    {
        var (u, v, w) = (end1 - start1, end2 - start2, start1 - start2);
        float a = Vector3.Dot(u, u), b = Vector3.Dot(u, v), c = Vector3.Dot(v, v), d = Vector3.Dot(u, w), e = Vector3.Dot(v, w);
        float determinant = a * c - b * b;

        // For nearly parallel segments the determinant is lost in rounding errors. Any
        // starting point is then as good as another.
        float s = determinant > SMALL_NUM * a * c ? Math.Clamp((b * e - c * d) / determinant, 0, 1) : 0;
        float t = GetClampedRatio(b * s + e, c);
        s = GetClampedRatio(b * t - d, a);

        closestPt1 = start1 + u * s;
        closestPt2 = start2 + v * t;
        return Vector3.DistanceSquared(closestPt1, closestPt2);
    }

    static float GetClampedRatio(float numerator, float denominator) => denominator > 0 ? Math.Clamp(numerator / denominator, 0, 1) : 0;
}
