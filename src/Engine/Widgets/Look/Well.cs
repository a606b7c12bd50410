namespace Morvane.Engine;

/// <summary>
/// Nothing but its colour: a part of a panel that holds its own thing, one step lighter and without an edge. Low ones are lines.
/// </summary>
public sealed class Well : Widget
{
    public Well() => Color = Ink.Slate;

    protected internal override void Paint(Brush brush) => brush.Fill(brush.Area, Color);
}
