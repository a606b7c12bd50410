using System.Numerics;

namespace Morvane.Engine;

/// <summary>A rectangle to draw in, in units from the top left corner of the widget, with y down.</summary>
public readonly record struct Box(float X, float Y, float Width, float Height)
{
    public float Right => X + Width;

    public float Bottom => Y + Height;

    public Vector2 Center => new(X + Width / 2, Y + Height / 2);

    public static Box Around(Vector2 center, float width, float height) =>
        new(center.X - width / 2, center.Y - height / 2, width, height);

    /// <summary>Shrinks the box by this much on each side; negative values enlarge it.</summary>
    public Box Inset(float x, float y) => new(X + x, Y + y, Width - 2 * x, Height - 2 * y);
}
