using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>The background of the radar: the player in the centre, and in front the area that is in view.</summary>
public sealed class RadaDial : Widget
{
    const float ViewFraction = 0.11f, ArrowSize = 5;

    protected override Vector2 Measure(Vector2 requested) => new(Math.Max(requested.X, requested.Y));

    protected override void Paint(Brush brush)
    {
        var center = brush.Area.Center;
        float radius = Width / 2;
        brush.Circle(center, radius, Palette.Void.WithAlpha(0.66f));
        foreach (bool clockwise in (ReadOnlySpan<bool>)[true, false])
            brush.Arc(center, radius / 2, radius, ViewFraction, Palette.Bone.WithAlpha(0.14f), clockwise);
        brush.Circle(center, radius, Palette.Bone.WithAlpha(0.4f), 1.5f);
        brush.Circle(center, radius * 0.52f, Palette.Bone.WithAlpha(0.22f), 1.2f);
        var (tip, left, right) = (new Vector2(0, -ArrowSize), new Vector2(-ArrowSize, ArrowSize), new Vector2(ArrowSize, ArrowSize));
        brush.Line([center + left, center + tip, center + right], 2.2f, Palette.Bone);
    }
}
