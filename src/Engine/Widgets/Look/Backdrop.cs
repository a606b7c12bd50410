using System.Numerics;

namespace Morvane.Engine;

/// <summary>Blurs and darkens all that lies under it, the scene too, as ground for a dialog. Its alpha is how much.</summary>
public sealed class Backdrop : Widget
{
    /// <summary>Stands in the place of a picture.</summary>
    internal static object Mark { get; } = new();

    protected override Vector2 Fit(Vector2 asked) => UiRoot.Size;

    protected internal override void Paint(Brush brush) => brush.Picture(Mark, brush.Area, new Vector4(0, 0, 1, 1), Color.White.WithAlpha(Color.A));
}
