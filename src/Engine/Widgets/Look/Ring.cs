using System.Numerics;

namespace Morvane.Engine;

/// <summary>A ring-shaped progress bar in its colour, filled from the top.</summary>
public class Ring : Widget
{
    public Ring() => Color = Ink.Rage;

    /// <summary>0 to 1.</summary>
    public float Value { get; set => Set(ref field, Math.Clamp(value, 0, 1)); }

    public float Thickness { get; set => Set(ref field, value); } = 7;

    protected virtual bool IsClockwise => true;

    protected override Vector2 Fit(Vector2 asked) => new(Math.Max(asked.X, asked.Y) is var side and > 0 ? side : 70);

    protected internal override void Paint(Brush brush)
    {
        var middle = brush.Area.Middle;
        float radius = Width / 2;
        brush.Circle(middle, radius, Ink.Void.WithAlpha(0.72f), Thickness + 4);
        brush.Circle(middle, radius, Ink.Steel, Thickness);
        brush.Arc(middle, radius, Thickness, Value, Color, IsClockwise);
    }
}
