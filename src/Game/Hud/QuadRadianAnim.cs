using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>
/// A round meter that fills against the clock, in steps of a degree from the top of its object; an object that is mirrored shows
/// one that fills with the clock.
/// </summary>
public sealed class QuadRadianAnim : Widget
{
    const int Steps = 360;

    /// <summary>Degrees that are empty.</summary>
    int step = Steps;

    public QuadRadianAnim() => Color = Ink.Rage;

    public float Thickness { get; set => Set(ref field, value); } = 7;

    /// <summary>Shows a share from 0 to 1. One that lies outside by more than a degree leaves the meter as it is.</summary>
    public void setCircleAngle(float value)
    {
        int wanted = (int)((1 - value) * Steps);
        if (wanted is >= 0 and <= Steps)
            Set(ref step, wanted);
    }

    protected override Vector2 Fit(Vector2 asked) => new(Math.Max(asked.X, asked.Y) is var side and > 0 ? side : 70);

    protected override void Paint(Brush brush)
    {
        var middle = brush.Area.Middle;
        float radius = Width / 2;
        brush.Circle(middle, radius, Ink.Void.WithAlpha(0.72f), Thickness + 4);
        brush.Circle(middle, radius, Ink.Steel, Thickness);
        brush.Arc(middle, radius, Thickness, (float)(Steps - step) / Steps, Color, clockwise: false);
    }
}
