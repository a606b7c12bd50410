using System.Numerics;

namespace Morvane.Engine;

/// <summary>A round button of the battle screen, which is legible over any background.</summary>
public sealed class Disc : ButtonFace
{
    /// <summary>Units from the bottom edge to the centre of the key, and from there to the edge of its border.</summary>
    const float KeyMiddle = 3, KeyReach = 10;

    public Disc() => Color = Ink.Bone;

    public string Icon { get; set => Set(ref field, value); } = "";

    /// <summary>Number of items, shown at the top right.</summary>
    public string Count { get; set => Set(ref field, value); } = "";

    /// <summary>Shortcut key, shown below the disc.</summary>
    public string KeyName { get; set => Set(ref field, value); } = "";

    /// <summary>Includes the number and the key, which extend beyond the disc.</summary>
    protected internal override Box Touched
    {
        get
        {
            float right = Count == "" ? 0 : NumberLeft + Brush.Length(Count, TextStyle.Number);
            return new Box(0, 0, Math.Max(Width, right), KeyName == "" ? Width : Width + KeyMiddle + KeyReach);
        }
    }

    float NumberLeft => Width * 0.76f;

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
            brush.Text(Count, new Box(NumberLeft, middle.Y - radius * 1.02f, radius * 1.24f, radius * 0.7f), TextStyle.Number, colour, onScene: true);
        if (KeyName != "")
            brush.KeyCap(new Vector2(middle.X, middle.Y + radius + KeyMiddle), KeyName);
    }
}
