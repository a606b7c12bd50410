using System.Numerics;

namespace Morvane.Engine;

/// <summary>The content of one effect file. A duration of 0 seconds means until it is stopped.</summary>
public sealed record EffectData(string Path, float Duration, EmitterData[] Emitters, EmitterData[] Decals,
    EffectLight[] Lights, EffectSound[] Sounds, EffectShake? Shake)
{
    /// <summary>Paths of its own file and of those that it extends; empty for the placeholder.</summary>
    internal IReadOnlyList<string> Sources { get; init; } = [];

    /// <summary>Shown in place of a missing or damaged file: a bright magenta square, so that it is noticed.</summary>
    public static EffectData Missing(string path) => new(path, 0.5f,
        [new EmitterData
        {
            Sprite = new SpriteAnimation("", 1, 1, 0, 1, SpritePlayback.Random, 0), BurstSize = new RandomRange(1, 1), MaxParticles = 1,
            Lifetime = new RandomRange(0.5f, 0.5f), Size = new RandomRange(0.4f, 0.4f), HeightFactor = 1, Colour = new Vector4(1, 0, 1, 1),
            OtherColour = new Vector4(1, 0, 1, 1), EndColour = Vector3.One, SoftDistance = 0.01f,
            SizeOverLifetime = new LifetimeCurve(1), Opacity = new LifetimeCurve(1), AdditiveFraction = new LifetimeCurve(0),
        }], [], [], [], null);
}

public sealed record EffectLight(Vector3 Colour, float Range, Vector3 Offset, float Delay, float Duration, LifetimeCurve Intensity,
    float Flicker, bool IsTinted);

public sealed record EffectSound(string Path, float Delay);

/// <summary>Shakes the cameras within its range.</summary>
public sealed record EffectShake(float Strength, float Duration, float Range);
