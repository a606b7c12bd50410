using System.Numerics;

namespace Morvane.Engine;

/// <summary>
/// Blurs and darkens everything behind it, including the scene, as the background of a dialog. Its alpha is the strength.
/// </summary>
public sealed class Backdrop : Widget
{
    /// <summary>Used in place of an image to mark the quad of a backdrop.</summary>
    internal static object Marker { get; } = new();

    protected override Vector2 Measure(Vector2 requested) => UiRoot.Size;

    protected internal override void Paint(Brush brush) => brush.Texture(Marker, brush.Area, new Vector4(0, 0, 1, 1), Color.White.WithAlpha(Color.A));
}
