namespace Morvane.Engine;

/// <summary>
/// A plain rectangle in its colour: an inset area of a panel, one step lighter and
/// without a border. Low ones serve as lines.
/// </summary>
public sealed class Well : Widget
{
    public Well() => Color = Palette.Slate;

    protected internal override void Paint(Brush brush) => brush.Fill(brush.Area, Color);
}
