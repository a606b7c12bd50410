using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>One part of a crosshair. Its dark outline keeps it visible in front of a white wall.</summary>
public sealed class SightPiece : Widget
{
    const float LineWidth = 2.6f, RimWidth = 5.8f;

    public SightPiece() => Color = Palette.Bone;

    public CrosshairShape Shape { get; set => Set(ref field, value); }

    protected override Vector2 Measure(Vector2 requested) => Vector2.Max(requested, new Vector2(12));

    protected override void Paint(Brush brush)
    {
        Paint(brush, RimWidth, Palette.Void.WithAlpha(0.85f * Color.A));
        Paint(brush, LineWidth, Color);
    }

    void Paint(Brush brush, float width, Color colour)
    {
        var center = brush.Area.Center;
        float half = Height / 2, rim = (width - LineWidth) / 2;
        switch (Shape)
        {
            case CrosshairShape.Dot:
                brush.Circle(center, LineWidth * 0.8f + rim, colour);
                break;
            case CrosshairShape.Disc:
                brush.Circle(center, half + rim, colour);
                break;
            case CrosshairShape.Ring:
                brush.Circle(center, half, colour, width);
                break;
            case CrosshairShape.Corner:
                brush.Line([center + new Vector2(-half, half), center, center + new Vector2(half, half)], width, colour);
                break;
            default:
                brush.Line(center - new Vector2(0, half + rim), center + new Vector2(0, half + rim), width, colour);
                break;
        }
    }
}
