using System.Numerics;

namespace Morvane.Engine;

/// <summary>
/// The settings of an emitter, which emits particles of one kind. Decals lie where a
/// ray hits a surface, and outlive the effect.
/// </summary>
public sealed record EmitterData
{
    public required SpriteAnimation Sprite { get; init; }

    /// <summary>Seconds until it starts.</summary>
    public float Delay { get; init; }

    /// <summary>Seconds for which it emits; 0 emits as long as the effect lasts.</summary>
    public float Duration { get; init; }

    /// <summary>Number of particles per burst.</summary>
    public RandomRange BurstSize { get; init; }

    /// <summary>Seconds between two bursts; 0 for a single burst.</summary>
    public float BurstInterval { get; init; }

    /// <summary>Particles per second.</summary>
    public float Rate { get; init; }

    /// <summary>Particles per metre that the effect moves.</summary>
    public float RatePerMetre { get; init; }

    /// <summary>The shape in which particles start.</summary>
    public EmitterShape Shape { get; init; }

    /// <summary>Size of the shape in metres.</summary>
    public Vector3 ShapeSize { get; init; }

    /// <summary>Offset of the shape from the effect in metres.</summary>
    public Vector3 Offset { get; init; }

    public EmitterDirection Direction { get; init; }

    /// <summary>Maximum deviation from the direction in radians.</summary>
    public float Cone { get; init; }

    /// <summary>Initial speed in metres per second.</summary>
    public RandomRange Speed { get; init; }

    /// <summary>Lifetime in seconds, unless <see cref="FliesToTarget"/> is set.</summary>
    public RandomRange Lifetime { get; init; }

    /// <summary>Whether the lifetime is the time that a particle needs to reach the effect's target.</summary>
    public bool FliesToTarget { get; init; }

    /// <summary>Width in metres.</summary>
    public RandomRange Size { get; init; }

    /// <summary>Height as a factor of the width.</summary>
    public float HeightFactor { get; init; }

    /// <summary>Offset upwards as a fraction of the height.</summary>
    public float VerticalOffset { get; init; }

    /// <summary>Factor on the width and the height.</summary>
    public required LifetimeCurve SizeOverLifetime { get; init; }

    /// <summary>Initial rotation in radians.</summary>
    public RandomRange Rotation { get; init; }

    /// <summary>Rotation in radians per second.</summary>
    public RandomRange Spin { get; init; }

    /// <summary>Each particle has a random mix of this colour and <see cref="OtherColour"/>.</summary>
    public Vector4 Colour { get; init; }
    public Vector4 OtherColour { get; init; }

    /// <summary>Factor on the colour at the end of the lifetime. It is 1 at the start.</summary>
    public Vector3 EndColour { get; init; }

    /// <summary>Whether it uses the battle's blood colour.</summary>
    public bool UsesBloodColour { get; init; }

    /// <summary>Whether it uses the effect's tint.</summary>
    public bool IsTinted { get; init; }

    public required LifetimeCurve Opacity { get; init; }

    /// <summary>Fraction of the opacity that is additive instead of covering the background.</summary>
    public required LifetimeCurve AdditiveFraction { get; init; }

    /// <summary>0 is unlit, 1 is fully lit by the scene.</summary>
    public float LitFraction { get; init; }

    /// <summary>Distance in metres over which it fades out in front of a surface.</summary>
    public float SoftDistance { get; init; }

    /// <summary>Downward acceleration in metres per second squared.</summary>
    public float Gravity { get; init; }

    /// <summary>How quickly the air slows particles down, as a rate per second.</summary>
    public float Drag { get; init; }

    /// <summary>Acceleration to alternating sides, in metres per second squared.</summary>
    public float Sway { get; init; }

    /// <summary>Fraction of the vertical speed that is kept when it bounces off the floor; 0 for no bouncing.</summary>
    public float Bounce { get; init; }

    /// <summary>Seconds of its flight over which it is stretched.</summary>
    public float StretchSeconds { get; init; }

    public ParticleFacing Facing { get; init; }

    /// <summary>Whether its particles are in the effect's local space and move with it.</summary>
    public bool IsAttached { get; init; }

    /// <summary>Higher layers are drawn later.</summary>
    public int Layer { get; init; }

    /// <summary>Maximum distance at which a decal finds its surface.</summary>
    public float MaxSurfaceDistance { get; init; }

    /// <summary>Expected maximum number of particles. The buffer grows if the effect is replayed before they are gone.</summary>
    public int MaxParticles { get; init; }
}
