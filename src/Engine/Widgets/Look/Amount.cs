using System.Numerics;

namespace Morvane.Engine;

/// <summary>
/// An icon followed by a number, such as a price. Its colour is that of the number; icons of money have their own.
/// </summary>
public sealed class Amount : Widget
{
    public Amount() => Color = Ink.Bone;

    public string Icon { get; set => Set(ref field, value); } = "gold";

    public string Text { get; set => Set(ref field, value); } = "";

    public float FontSize { get; set => Set(ref field, value); } = 20;

    public bool OnScene { get; set => Set(ref field, value); }

    protected override Vector2 Fit(Vector2 asked) => new(
        asked.X > 0 ? asked.X : MathF.Ceiling(Brush.AmountLength(Text, FontSize)), asked.Y > 0 ? asked.Y : MathF.Ceiling(FontSize * 1.2f));

    protected internal override void Paint(Brush brush)
    {
        float length = Brush.AmountLength(Text, FontSize);
        bool onPaper = Ink.IsDark(Color);
        var icon = onPaper ? Color : Icon switch { "gold" => Ink.Gold, "cash" => Ink.Cash, _ => Color };
        brush.Amount(Icon, Text, new Vector2((Width - length) * Pivot.ToFraction().X, Height / 2), FontSize, icon, Color, OnScene);
    }
}
