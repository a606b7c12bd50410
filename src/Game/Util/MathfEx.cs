using System.Numerics;

namespace GFramework;

/// <summary>Distances between points and segments, squared to spare the roots.</summary>
public static class MathfEx
{
    public const float PI = 3.1415927f, HALF_PI = 1.5707964f, TWO_PI = 6.2831855f;
    public const float DEGREE_PER_PI = 57.29578f;
    public const float SMALL_NUM = 0.000001f;

    /// <summary>Where on a segment the nearest point lies.</summary>
    const int AtStart = 1, AtEnd = 2, Inside = 4;

    public static bool Approx(Vector3 val, Vector3 about, float range) => Vector3.DistanceSquared(val, about) < range * range;

    /// <summary>The nearest point is the start (1), the end (2), or lies between them (4).</summary>
    public static float SqrDistancePointToSegment(Vector3 point, Vector3 lineP1, Vector3 lineP2, out int closestPoint)
    {
        var way = lineP2 - lineP1;
        float along = Vector3.Dot(point - lineP1, way), length = way.LengthSquared();
        closestPoint = along <= 0 ? AtStart : length <= along ? AtEnd : Inside;
        return closestPoint switch
        {
            AtStart => Vector3.DistanceSquared(point, lineP1),
            AtEnd => Vector3.DistanceSquared(point, lineP2),
            _ => Vector3.DistanceSquared(point, lineP1 + way * (along / length)),
        };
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
