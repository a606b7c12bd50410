using System.Numerics;

namespace Morvane.Engine;

/// <summary>
/// A door, fence or window of a battle place. It is drawn with the light of the place, wherever its object is moved,
/// and hidden while the object is inactive.
/// </summary>
public sealed class PlacePiece : Component
{
    Matrix4x4 inverseRest = Matrix4x4.Identity;

    [Runtime] public Surface? Surface { get; private set; }

    /// <summary>Transform from the surface's position in the model file to its current one.</summary>
    public Matrix4x4 Displacement => inverseRest * Transform.World;

    internal void Set(Surface surface, Matrix4x4 restTransform)
    {
        Surface = surface;
        Matrix4x4.Invert(restTransform, out inverseRest);
    }
}
