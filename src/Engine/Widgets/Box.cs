using System.Numerics;

namespace Morvane.Engine;

/// <summary>A rectangle to paint in: units from the upper left corner of the widget, y downwards.</summary>
public readonly record struct Box(float X, float Y, float Width, float Height)
{
    public float Right => X + Width;

    public float Bottom => Y + Height;

    public Vector2 Middle => new(X + Width / 2, Y + Height / 2);

    public static Box Around(Vector2 middle, float width, float height) =>
        new(middle.X - width / 2, middle.Y - height / 2, width, height);

    /// <summary>Smaller by so much on each side; negative is larger.</summary>
    public Box Inset(float x, float y) => new(X + x, Y + y, Width - 2 * x, Height - 2 * y);
}
