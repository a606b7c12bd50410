using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>The view through a scope: a circle with a crosshair, and darkness around it.</summary>
public sealed class ScopeView : Widget
{
    const float EdgeWidth = 14, Gap = 16, TickLength = 7;
    const int TickCount = 4;

    /// <summary>Diameter of the circle as a fraction of the screen's height.</summary>
    public float Opening { get; set => Set(ref field, value); } = 0.94f;

    protected override void Paint(Brush brush)
    {
        var center = brush.Area.Center;
        float radius = Height / 2 * Opening, corner = Height * 0.71f, sideWidth = center.X - Height / 2 + 1;
        brush.Circle(center, (radius + corner) / 2, Palette.Void, corner - radius);
        if (sideWidth > 0)
        {
            brush.Fill(new Box(0, 0, sideWidth, Height), Palette.Void);
            brush.Fill(new Box(Width - sideWidth, 0, sideWidth, Height), Palette.Void);
        }
        brush.Circle(center, radius - EdgeWidth / 2, Palette.Void.WithAlpha(0.45f), EdgeWidth);
        foreach (var direction in (ReadOnlySpan<Vector2>)[Vector2.UnitX, -Vector2.UnitX, Vector2.UnitY, -Vector2.UnitY])
        {
            var tick = new Vector2(direction.Y, direction.X) * TickLength;
            brush.Line(center + direction * Gap, center + direction * radius * 0.62f, 1.4f, Palette.Void);
            brush.Line(center + direction * radius * 0.62f, center + direction * radius, 4, Palette.Void);
            for (int i = 1; i <= TickCount; i++)
                brush.Line(center + direction * i * radius * 0.13f - tick, center + direction * i * radius * 0.13f + tick, 1.4f, Palette.Void);
        }
        brush.Circle(center, 1.8f, Palette.Blood);
    }
}
