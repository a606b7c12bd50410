using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>
/// A way for those who do not walk. Its curve is sampled once, while the scene loads; places on it then cost next to nothing.
/// </summary>
public sealed class QRoute : Component
{
    /// <summary>The route's curve: that on the same object, unless another one is set.</summary>
    public Spline? spline;
    public int numSegments = 32;

    /// <summary>Whoever crawls along it higher than this hangs from a ceiling.</summary>
    public float ceiling = float.PositiveInfinity;

    [Runtime] public Vector3[]? positions;
    [Runtime] public Quaternion[]? orientations;

    /// <summary>The route has been sampled.</summary>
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
            float share = (float)i / numSegments;
            positions[i] = spline.Position(share);
            orientations[i] = spline.Orientation(share);
        }
    }

    /// <param name="t">0 is the start; from 1 on it is the end.</param>
    public Vector3 GetPositionOnRoute(float t) => t >= 1
        ? positions![numSegments]
        : Vector3.Lerp(positions![Before(t, out float share)], positions[Before(t, out _) + 1], share);

    /// <inheritdoc cref="GetPositionOnRoute"/>
    public Quaternion GetOrientationOnRoute(float t) => t >= 1
        ? orientations![numSegments]
        : Quaternion.Lerp(orientations![Before(t, out float share)], orientations[Before(t, out _) + 1], share);

    public float GetLength() => spline!.Length;

    int Before(float t, out float share)
    {
        float place = numSegments * t;
        int before = (int)place;
        share = Math.Clamp(place - before, 0, 1);
        return before;
    }
}
