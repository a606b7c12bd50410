using System.Numerics;

namespace Morvane.Engine;

/// <summary>
/// A smooth curve through points in local space. Positions on it are given as a fraction of its
/// length, from 0 at the start to 1 at the end.
/// </summary>
public sealed class Spline : Component
{
    /// <summary>Samples between two points, at which the length of the curve is measured.</summary>
    const int SamplesPerSegment = 16;

    List<Vector3> points = [];
    float[]? lengths;                               // by sample: distance from the start

    /// <summary>Assign the list again after changing it, because the lengths are cached.</summary>
    public List<Vector3> Points
    {
        get => points;
        set => (points, lengths) = (value, null);
    }

    /// <summary>Metres, in local space.</summary>
    public float Length => Lengths[^1];

    float[] Lengths => lengths ??= Measure();

    /// <summary>Returns the point in world space at a fraction of the length.</summary>
    public Vector3 GetPosition(float fraction) => Transform.ToWorld(Evaluate(GetParameter(fraction)));

    /// <summary>Returns the upright rotation that looks along the curve.</summary>
    public Quaternion GetRotation(float fraction)
    {
        float parameter = GetParameter(fraction), end = points.Count - 1;
        var direction = Evaluate(MathF.Min(parameter + 0.01f, end)) - Evaluate(MathF.Max(parameter - 0.01f, 0));
        return Transform.Rotation * Angles.LookRotation(direction);
    }

    /// <summary>
    /// Returns the fraction at which the curve is closest to a point in the world. Each refinement halves the error.
    /// </summary>
    public float FindNearest(Vector3 point, int refinements = 5)
    {
        const int samples = 32;
        float best = 0, nearest = float.PositiveInfinity;
        for (int i = 0; i <= samples; i++)
            Try((float)i / samples);
        float step = 1f / samples;
        for (int i = 0; i < refinements; i++)
        {
            step /= 2;
            float center = best;
            Try(MathF.Max(center - step, 0));
            Try(MathF.Min(center + step, 1));
        }
        return best;

        void Try(float fraction)
        {
            float distance = Vector3.DistanceSquared(GetPosition(fraction), point);
            if (distance < nearest)
                (best, nearest) = (fraction, distance);
        }
    }

    /// <summary>Returns the vector from a point to the closest point on the curve.</summary>
    public Vector3 GetOffsetTo(Vector3 point, int refinements = 5) => GetPosition(FindNearest(point, refinements)) - point;

    /// <summary>
    /// Converts a fraction of the length to a curve parameter: 1.5 is halfway between the second and third point.
    /// </summary>
    float GetParameter(float fraction)
    {
        float distance = Math.Clamp(fraction, 0, 1) * Length;
        int sample = Array.BinarySearch(Lengths, distance);
        if (sample >= 0)
            return (float)sample / SamplesPerSegment;
        int next = ~sample;                         // the first sample beyond the distance
        if (next >= Lengths.Length)
            return points.Count - 1;
        float previousLength = Lengths[next - 1];
        return (next - 1 + (distance - previousLength) / (Lengths[next] - previousLength)) / SamplesPerSegment;
    }

    float[] Measure()
    {
        var measured = new float[Math.Max(points.Count - 1, 0) * SamplesPerSegment + 1];
        for (int i = 1; i < measured.Length; i++)
            measured[i] = measured[i - 1]
                + Vector3.Distance(Evaluate((float)(i - 1) / SamplesPerSegment), Evaluate((float)i / SamplesPerSegment));
        return measured;
    }

    /// <summary>
    /// A centripetal Catmull-Rom spline: it passes through every point without loops, however uneven the distances are.
    /// </summary>
    Vector3 Evaluate(float parameter)
    {
        if (points.Count < 2)
            return points.Count == 0 ? Vector3.Zero : points[0];
        int first = Math.Clamp((int)parameter, 0, points.Count - 2);
        var (a, b) = (points[first], points[first + 1]);
        var before = first > 0 ? points[first - 1] : 2 * a - b;
        var after = first + 2 < points.Count ? points[first + 2] : 2 * b - a;
        float interval = GetKnotInterval(a, b), intervalBefore = GetKnotInterval(before, a), intervalAfter = GetKnotInterval(b, after);
        var startTangent = b - a + ((a - before) / intervalBefore - (b - before) / (intervalBefore + interval)) * interval;
        var endTangent = b - a + ((after - b) / intervalAfter - (after - a) / (interval + intervalAfter)) * interval;
        float t = parameter - first;
        return a + t * (startTangent + t * (3 * (b - a) - 2 * startTangent - endTangent + t * (2 * (a - b) + startTangent + endTangent)));
    }

    static float GetKnotInterval(Vector3 from, Vector3 to) => MathF.Max(MathF.Sqrt(Vector3.Distance(from, to)), 1e-4f);
}
