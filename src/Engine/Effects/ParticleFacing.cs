namespace Morvane.Engine;

/// <summary>How the square of a particle lies in space.</summary>
public enum ParticleFacing
{
    Eye,

    /// <summary>Flat on the surface that the effect comes out of.</summary>
    Surface,

    /// <summary>Turned to the eye, but only about the vertical axis.</summary>
    Upright,

    /// <summary>Standing on the surface, along the effect.</summary>
    Ahead,

    /// <summary>From the effect to its target.</summary>
    Line,
}
