using System.Numerics;

namespace Morvane.Engine;

/// <summary>
/// An icon followed by a number, such as a price. Its colour is that of the number; icons of money have their own.
/// </summary>
public sealed class Amount : Widget
{
    public Amount() => Color = Palette.Bone;

    public string Icon { get; set => Set(ref field, value); } = "gold";

    public string Text { get; set => Set(ref field, value); } = "";

    public float FontSize { get; set => Set(ref field, value); } = 20;

    /// <summary>Whether it is over the 3D scene, where it needs a dark outline.</summary>
    public bool OnScene { get; set => Set(ref field, value); }

    protected override Vector2 Measure(Vector2 requested) => new(
        requested.X > 0 ? requested.X : MathF.Ceiling(Brush.MeasureAmount(Text, FontSize)), requested.Y > 0 ? requested.Y : MathF.Ceiling(FontSize * 1.2f));

    protected internal override void Paint(Brush brush)
    {
        float length = Brush.MeasureAmount(Text, FontSize);
        bool onPaper = Palette.IsDark(Color);
        var icon = onPaper ? Color : Icon switch { "gold" => Palette.Gold, "cash" => Palette.Cash, _ => Color };
        brush.Amount(Icon, Text, new Vector2((Width - length) * Pivot.ToFraction().X, Height / 2), FontSize, icon, Color, OnScene);
    }
}
