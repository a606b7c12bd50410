using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>One part of a crosshair. Its dark outline keeps it visible in front of a white wall.</summary>
public sealed class SightPiece : Widget
{
    const float Line = 2.6f, Rim = 5.8f;

    public SightPiece() => Color = Ink.Bone;

    public SightShape Shape { get; set => Set(ref field, value); }

    protected override Vector2 Fit(Vector2 asked) => Vector2.Max(asked, new Vector2(12));

    protected override void Paint(Brush brush)
    {
        Paint(brush, Rim, Ink.Void.WithAlpha(0.85f * Color.A));
        Paint(brush, Line, Color);
    }

    void Paint(Brush brush, float width, Color colour)
    {
        var middle = brush.Area.Middle;
        float half = Height / 2, rim = (width - Line) / 2;
        switch (Shape)
        {
            case SightShape.Dot:
                brush.Circle(middle, Line * 0.8f + rim, colour);
                break;
            case SightShape.Disc:
                brush.Circle(middle, half + rim, colour);
                break;
            case SightShape.Ring:
                brush.Circle(middle, half, colour, width);
                break;
            case SightShape.Corner:
                brush.Line([middle + new Vector2(-half, half), middle, middle + new Vector2(half, half)], width, colour);
                break;
            default:
                brush.Line(middle - new Vector2(0, half + rim), middle + new Vector2(0, half + rim), width, colour);
                break;
        }
    }
}
