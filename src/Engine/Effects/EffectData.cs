using System.Numerics;

namespace Morvane.Engine;

/// <summary>The content of one effect file. A duration of 0 seconds means until it is stopped.</summary>
public sealed record EffectData(string Path, float Lasts, EmitterData[] Emitters, EmitterData[] Marks,
    EffectLight[] Lights, EffectSound[] Sounds, EffectShake? Shake)
{
    /// <summary>Shown in place of a missing or damaged file: a bright magenta square, so that it is noticed.</summary>
    public static EffectData Missing(string path) => new(path, 0.5f,
        [new EmitterData
        {
            Picture = new SheetData("", 1, 1, 0, 1, SheetPlay.One, 0), Burst = new Spread(1, 1), MaxParticles = 1,
            Life = new Spread(0.5f, 0.5f), Size = new Spread(0.4f, 0.4f), Tall = 1, Colour = new Vector4(1, 0, 1, 1),
            OtherColour = new Vector4(1, 0, 1, 1), EndColour = Vector3.One, Soft = 0.01f,
            Grow = new LifetimeCurve(1), Fade = new LifetimeCurve(1), Glow = new LifetimeCurve(0),
        }], [], [], [], null);
}

public sealed record EffectLight(Vector3 Colour, float Range, Vector3 At, float After, float Lasts, LifetimeCurve Fade, float Flicker, bool Tinted);

public sealed record EffectSound(string Path, float After);

/// <summary>Shakes the cameras within its range.</summary>
public sealed record EffectShake(float Strength, float Lasts, float Range);
