using System.Numerics;

namespace Morvane.Engine;

/// <summary>
/// One particle. Position and speed are in world space, or in the effect's local space if its particles are attached to it.
/// </summary>
public struct Particle
{
    public Vector3 Position, Velocity;
    public float Age, Lifetime, Size, Rotation, Spin;
    public Vector4 Colour;

    /// <summary>A random number from 0 to 1. Decides which frame it shows and how it sways.</summary>
    public float Seed;
}
