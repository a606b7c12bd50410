using System.Numerics;

namespace GFramework;

/// <summary>Distances between points and segments, squared to spare the roots.</summary>
public static partial class MathfEx
{
    public const float SMALL_NUM = 0.000001f;

    public static bool Approx(Vector3 val, Vector3 about, float range) => Vector3.DistanceSquared(val, about) < range * range;

    /// <summary>Begins and ends gently, and stays between 0 and 1.</summary>
    public static float Smooth(float share)
    {
        share = Math.Clamp(share, 0, 1);
        return share * share * (3 - 2 * share);
    }

    public static float SqrDistanceSegmentToSegment(Vector3 start1, Vector3 end1, Vector3 start2, Vector3 end2,
        out Vector3 closestPt1, out Vector3 closestPt2)
    {
        var (u, v, w) = (end1 - start1, end2 - start2, start1 - start2);
        float a = Vector3.Dot(u, u), b = Vector3.Dot(u, v), c = Vector3.Dot(v, v), d = Vector3.Dot(u, w), e = Vector3.Dot(v, w);
        float space = a * c - b * b;

        // Both shares of the way, as a part of a whole, first on the endless lines, then cut to the segments.
        float sPart, sWhole = space, tPart, tWhole = space;
        if (space < SMALL_NUM)
            (sPart, sWhole, tPart, tWhole) = (0, 1, e, c);          // parallel: any point is as near
        else
        {
            (sPart, tPart) = (b * e - c * d, a * e - b * d);
            if (sPart < 0)
                (sPart, tPart, tWhole) = (0, e, c);
            else if (sPart > sWhole)
                (sPart, tPart, tWhole) = (sWhole, e + b, c);
        }
        if (tPart < 0)
            (tPart, sPart, sWhole) = (0, Math.Clamp(-d, 0, a), a);
        else if (tPart > tWhole)
            (tPart, sPart, sWhole) = (tWhole, Math.Clamp(b - d, 0, a), a);
        else if (space < SMALL_NUM)                                 // the second may be next to a point
            (sPart, sWhole) = (Math.Clamp(b * Share(tPart, tWhole) - d, 0, a), a);

        closestPt1 = start1 + u * Share(sPart, sWhole);
        closestPt2 = start2 + v * Share(tPart, tWhole);
        return Vector3.DistanceSquared(closestPt1, closestPt2);
    }

    static float Share(float part, float whole) => whole > 0 ? part / whole : 0;
}
