using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>
/// A route for objects that do not use path finding. Its curve is sampled once, while the scene loads, so
/// that positions on it are cheap to compute.
/// </summary>
public sealed class QRoute : Component
{
    /// <summary>The curve of the route; by default the one on the same object.</summary>
    public Spline? spline;
    public int numSegments = 32;

    /// <summary>Height above which zombies on this route hang from a ceiling.</summary>
    public float ceiling = float.PositiveInfinity;

    [Runtime] public Vector3[]? positions;
    [Runtime] public Quaternion[]? orientations;

    /// <summary>Whether the route has been sampled.</summary>
    public bool isValid => positions != null;

    protected override void OnCreated()
    {
        if (spline == null)
            spline = GetComponent<Spline>();
    }

    public void CalculateSegments()
    {
        if (spline == null)
            return;
        positions = new Vector3[numSegments + 1];
        orientations = new Quaternion[numSegments + 1];
        for (int i = 0; i <= numSegments; i++)
        {
            float fraction = (float)i / numSegments;
            positions[i] = spline.GetPosition(fraction);
            orientations[i] = spline.GetRotation(fraction);
        }
    }

    /// <param name="t">0 for the start, 1 or more for the end.</param>
    public Vector3 GetPositionOnRoute(float t) => t >= 1
        ? positions![numSegments]
        : Vector3.Lerp(positions![GetSegment(t, out float fraction)], positions[GetSegment(t, out _) + 1], fraction);

    /// <inheritdoc cref="GetPositionOnRoute"/>
    public Quaternion GetOrientationOnRoute(float t) => t >= 1
        ? orientations![numSegments]
        : Quaternion.Lerp(orientations![GetSegment(t, out float fraction)], orientations[GetSegment(t, out _) + 1], fraction);

    public float GetLength() => spline!.Length;

    int GetSegment(float t, out float fraction)
    {
        float position = numSegments * t;
        int segment = (int)position;
        fraction = Math.Clamp(position - segment, 0, 1);
        return segment;
    }
}
