using System.Numerics;

namespace Morvane.Engine;

/// <summary>A light as it shines in this frame.</summary>
public readonly record struct LightNow(Vector3 Place, Vector3 Colour, float Range)
{
    /// <summary>Where a cone of light points, and the cosine of half its angle; -1 shines all around.</summary>
    public Vector3 Aim { get; init; } = Vector3.UnitZ;

    public float ConeCosine { get; init; } = -1;

    /// <summary>Share that surfaces with baked light do not have yet.</summary>
    public float MovingShare { get; init; } = 1;
}
