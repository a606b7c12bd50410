namespace Morvane.Engine;

/// <summary>How a particle's square is oriented.</summary>
public enum ParticleFacing
{
    Camera,

    /// <summary>Flat on the surface that the effect comes out of.</summary>
    Surface,

    /// <summary>Turned to the camera, but only about the vertical axis.</summary>
    Upright,

    /// <summary>Turned to the camera, but only about the effect's forward direction: it stands on the surface.</summary>
    Axial,

    /// <summary>Stretched from the effect to its target.</summary>
    Line,
}
