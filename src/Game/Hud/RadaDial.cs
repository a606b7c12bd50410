using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>The background of the radar: the player in the centre, and in front the area that is in view.</summary>
public sealed class RadaDial : Widget
{
    const float InSight = 0.11f, Tip = 5;

    protected override Vector2 Fit(Vector2 asked) => new(Math.Max(asked.X, asked.Y));

    protected override void Paint(Brush brush)
    {
        var middle = brush.Area.Middle;
        float radius = Width / 2;
        brush.Circle(middle, radius, Ink.Void.WithAlpha(0.66f));
        foreach (bool clockwise in (ReadOnlySpan<bool>)[true, false])
            brush.Arc(middle, radius / 2, radius, InSight, Ink.Bone.WithAlpha(0.14f), clockwise);
        brush.Circle(middle, radius, Ink.Bone.WithAlpha(0.4f), 1.5f);
        brush.Circle(middle, radius * 0.52f, Ink.Bone.WithAlpha(0.22f), 1.2f);
        brush.Line([middle + new Vector2(-Tip, Tip), middle - new Vector2(0, Tip), middle + new Vector2(Tip, Tip)], 2.2f, Ink.Bone);
    }
}
