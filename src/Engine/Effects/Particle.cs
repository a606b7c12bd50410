using System.Numerics;

namespace Morvane.Engine;

/// <summary>
/// One particle. Place and speed are in the world, or in the effect's own space when its particles move with it.
/// </summary>
public struct Particle
{
    public Vector3 Place, Speed;
    public float Age, Life, Size, Turn, Spin;
    public Vector4 Colour;

    /// <summary>0 to 1, its own chance: which frame it shows, how it sways.</summary>
    public float Seed;
}
