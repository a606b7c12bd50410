using System.Numerics;

namespace Morvane.Engine;

/// <summary>The state of a light in this frame.</summary>
public readonly record struct LightState(Vector3 Position, Vector3 Colour, float Range)
{
    /// <summary>Direction of a cone of light, and the cosine of half its angle; -1 shines in all directions.</summary>
    public Vector3 Direction { get; init; } = Vector3.UnitZ;

    public float ConeCosine { get; init; } = -1;

    /// <summary>Fraction of the light that is not yet in the light map.</summary>
    public float UnbakedFraction { get; init; } = 1;
}
