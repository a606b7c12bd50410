using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>The view through a scope: a circle with a crosshair, and darkness around it.</summary>
public sealed class ScopeView : Widget
{
    const float Edge = 14, Gap = 16, Mark = 7;
    const int Marks = 4;

    /// <summary>Diameter of the circle as a fraction of the screen's height.</summary>
    public float Opening { get; set => Set(ref field, value); } = 0.94f;

    protected override void Paint(Brush brush)
    {
        var middle = brush.Area.Middle;
        float radius = Height / 2 * Opening, corner = Height * 0.71f, aside = middle.X - Height / 2 + 1;
        brush.Circle(middle, (radius + corner) / 2, Ink.Void, corner - radius);
        if (aside > 0)
        {
            brush.Fill(new Box(0, 0, aside, Height), Ink.Void);
            brush.Fill(new Box(Width - aside, 0, aside, Height), Ink.Void);
        }
        brush.Circle(middle, radius - Edge / 2, Ink.Void.WithAlpha(0.45f), Edge);
        foreach (var way in (ReadOnlySpan<Vector2>)[Vector2.UnitX, -Vector2.UnitX, Vector2.UnitY, -Vector2.UnitY])
        {
            var across = new Vector2(way.Y, way.X) * Mark;
            brush.Line(middle + way * Gap, middle + way * radius * 0.62f, 1.4f, Ink.Void);
            brush.Line(middle + way * radius * 0.62f, middle + way * radius, 4, Ink.Void);
            for (int i = 1; i <= Marks; i++)
                brush.Line(middle + way * i * radius * 0.13f - across, middle + way * i * radius * 0.13f + across, 1.4f, Ink.Void);
        }
        brush.Circle(middle, 1.8f, Ink.Blood);
    }
}
