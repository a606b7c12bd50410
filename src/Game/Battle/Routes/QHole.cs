using Morvane.Engine;

namespace QProject;

/// <summary>A hole in the floor or in the ceiling.</summary>
public sealed class QHole : Component
{
    /// <summary>Types of holes: in the floor, and in the ceiling.</summary>
    public const int Down = 1, Up = 2;

    public int holeType = Down;
}
