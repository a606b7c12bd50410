using System.Numerics;

namespace GFramework;

public static partial class MathfEx
{
    public const float PI = 3.1415927f, HALF_PI = 1.5707964f, TWO_PI = 6.2831855f;
    public const float DEGREE_PER_PI = 57.29578f;

    /// <summary>Where the closest point on a segment lies.</summary>
    const int AtStart = 1, AtEnd = 2, Inside = 4;

    /// <summary>Returns the squared distance. The closest point is the start (1), the end (2), or between them (4).</summary>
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
}
