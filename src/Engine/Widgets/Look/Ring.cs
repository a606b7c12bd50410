using System.Numerics;

namespace Morvane.Engine;

/// <summary>A ring-shaped progress bar in its colour, filled from the top.</summary>
public class Ring : Widget
{
    public Ring() => Color = Palette.Rage;

    /// <summary>0 to 1.</summary>
    public float Value { get; set => Set(ref field, Math.Clamp(value, 0, 1)); }

    public float Thickness { get; set => Set(ref field, value); } = 7;

    protected virtual bool IsClockwise => true;

    protected override Vector2 Measure(Vector2 requested) => new(Math.Max(requested.X, requested.Y) is var side and > 0 ? side : 70);

    protected internal override void Paint(Brush brush)
    {
        var center = brush.Area.Center;
        float radius = Width / 2;
        brush.Circle(center, radius, Palette.Void.WithAlpha(0.72f), Thickness + 4);
        brush.Circle(center, radius, Palette.Steel, Thickness);
        brush.Arc(center, radius, Thickness, Value, Color, IsClockwise);
    }
}
