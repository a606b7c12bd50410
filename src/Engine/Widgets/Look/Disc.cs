using System.Numerics;

namespace Morvane.Engine;

/// <summary>A round button of the battle screen, which holds over any picture.</summary>
public sealed class Disc : ButtonFace
{
    public Disc() => Color = Ink.Bone;

    public string Icon { get; set => Set(ref field, value); } = "";

    /// <summary>How many there are, on the upper right.</summary>
    public string Count { get; set => Set(ref field, value); } = "";

    /// <summary>The key that does the same.</summary>
    public string KeyName { get; set => Set(ref field, value); } = "";

    protected override Vector2 Fit(Vector2 asked)
    {
        float side = Math.Max(asked.X, asked.Y);
        return new Vector2(side > 0 ? side : 52);
    }

    protected internal override void Paint(Brush brush)
    {
        var middle = brush.Area.Middle;
        float radius = Width / 2;
        var colour = IsDisabled ? Ink.Fog.WithAlpha(0.5f) : Color;
        brush.Circle(middle, radius, Color.Lerp(Ink.Void, Ink.Steel, 0.6f * Hover * (1 - Press)).WithAlpha(0.66f + 0.2f * Press));
        brush.Circle(middle, radius - 1, colour.WithAlpha(0.55f + 0.45f * Hover), 1.5f);
        brush.Icon(Icon, Box.Around(middle, radius * (Count == "" ? 1.05f : 0.98f), radius * (Count == "" ? 1.05f : 0.98f)), colour);
        if (Count != "")
            brush.Text(Count, new Box(middle.X + radius * 0.52f, middle.Y - radius * 1.02f, radius * 1.24f, radius * 0.7f), TextStyle.Number, colour, onScene: true);
        if (KeyName != "")
            brush.KeyCap(new Vector2(middle.X, middle.Y + radius + 3), KeyName);
    }
}
