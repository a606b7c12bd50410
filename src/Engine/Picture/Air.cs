using System.Numerics;

namespace Morvane.Engine;

/// <summary>Light that is everywhere, suns and fog. Colours are linear.</summary>
public sealed record Air
{
    /// <summary>Where nothing else gives light: soft and neutral, for models shown in screens.</summary>
    public static Air Studio { get; } = new()
    {
        Ambient = new Vector3(0.34f, 0.36f, 0.38f),
        Suns = [new Sun(Vector3.Normalize(new Vector3(-0.5f, 0.8f, -0.6f)), new Vector3(1.5f, 1.42f, 1.3f)),
            new Sun(Vector3.Normalize(new Vector3(0.8f, 0.3f, 0.7f)), new Vector3(0.5f, 0.62f, 0.75f))],
    };

    public Vector3 Ambient { get; init; }
    public Vector3 FogColour { get; init; }
    public float FogDensity { get; init; }
    public float Exposure { get; init; } = 1;

    /// <summary>At most two; the first casts the figures' shadows.</summary>
    public IReadOnlyList<Sun> Suns { get; init; } = [];
}

/// <summary>Light that comes from one direction everywhere.</summary>
public readonly record struct Sun(Vector3 Towards, Vector3 Colour);
