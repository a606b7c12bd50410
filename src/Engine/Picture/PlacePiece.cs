using System.Numerics;

namespace Morvane.Engine;

/// <summary>
/// A door, fence or window of a battle place: it is drawn with the place's own light wherever its object is moved, and not at
/// all while that is inactive.
/// </summary>
public sealed class PlacePiece : Component
{
    Matrix4x4 fromRest = Matrix4x4.Identity;

    [Runtime] public Surface? Surface { get; private set; }

    /// <summary>From where the place's file has the surface to where it is now.</summary>
    public Matrix4x4 Moved => fromRest * Transform.World;

    internal void Set(Surface surface, Matrix4x4 rest)
    {
        Surface = surface;
        Matrix4x4.Invert(rest, out fromRest);
    }
}
