using System.Numerics;

namespace Morvane.Engine;

/// <summary>Ambient light, suns and fog. Colours are linear.</summary>
public sealed record Atmosphere
{
    /// <summary>Used if nothing else sets the light. Soft and neutral, for models shown in screens.</summary>
    public static Atmosphere Studio { get; } = new()
    {
        Ambient = new Vector3(0.34f, 0.36f, 0.38f),
        Suns = [new Sun(Vector3.Normalize(new Vector3(-0.5f, 0.8f, -0.6f)), new Vector3(1.5f, 1.42f, 1.3f)),
            new Sun(Vector3.Normalize(new Vector3(0.8f, 0.3f, 0.7f)), new Vector3(0.5f, 0.62f, 0.75f))],
    };

    public Vector3 Ambient { get; init; }
    public Vector3 FogColour { get; init; }
    public float FogDensity { get; init; }
    /// <summary>Factor for the brightness of the image.</summary>
    public float Exposure { get; init; } = 1;

    /// <summary>At most two. The first one casts the figures' shadows.</summary>
    public IReadOnlyList<Sun> Suns { get; init; } = [];
}

/// <summary>A directional light.</summary>
public readonly record struct Sun(Vector3 Towards, Vector3 Colour);
