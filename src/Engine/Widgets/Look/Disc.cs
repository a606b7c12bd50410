using System.Numerics;

namespace Morvane.Engine;

/// <summary>A round button of the battle screen, which is legible over any background.</summary>
public sealed class Disc : ButtonFace
{
    /// <summary>Units from the bottom edge to the centre of the key, and from there to the edge of its border.</summary>
    const float KeyCenter = 3, KeyRadius = 10;

    public Disc() => Color = Palette.Bone;

    public string Icon { get; set => Set(ref field, value); } = "";

    /// <summary>Number of items, shown at the top right.</summary>
    public string Count { get; set => Set(ref field, value); } = "";

    /// <summary>Shortcut key, shown below the disc.</summary>
    public string KeyName { get; set => Set(ref field, value); } = "";

    /// <summary>Includes the number and the key, which extend beyond the disc.</summary>
    protected internal override Box TouchBounds
    {
        get
        {
            float right = Count == "" ? 0 : NumberLeft + Brush.MeasureText(Count, TextStyle.Number);
            return new Box(0, 0, Math.Max(Width, right), KeyName == "" ? Width : Width + KeyCenter + KeyRadius);
        }
    }

    float NumberLeft => Width * 0.76f;

    protected override Vector2 Measure(Vector2 requested)
    {
        float side = Math.Max(requested.X, requested.Y);
        return new Vector2(side > 0 ? side : 52);
    }

    protected internal override void Paint(Brush brush)
    {
        var center = brush.Area.Center;
        float radius = Width / 2;
        var colour = IsDisabled ? Palette.Fog.WithAlpha(0.5f) : Color;
        brush.Circle(center, radius, Color.Lerp(Palette.Void, Palette.Steel, 0.6f * Hover * (1 - Press)).WithAlpha(0.66f + 0.2f * Press));
        brush.Circle(center, radius - 1, colour.WithAlpha(0.55f + 0.45f * Hover), 1.5f);
        brush.Icon(Icon, Box.Around(center, radius * (Count == "" ? 1.05f : 0.98f), radius * (Count == "" ? 1.05f : 0.98f)), colour);
        if (Count != "")
            brush.Text(Count, new Box(NumberLeft, center.Y - radius * 1.02f, radius * 1.24f, radius * 0.7f), TextStyle.Number, colour, onScene: true);
        if (KeyName != "")
            brush.KeyCap(new Vector2(center.X, center.Y + radius + KeyCenter), KeyName);
    }
}
