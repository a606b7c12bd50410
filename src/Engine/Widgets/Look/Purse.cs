using System.Numerics;

namespace Morvane.Engine;

/// <summary>Shows how much of a currency the player has. With a plus it is a button to get more.</summary>
public sealed class Purse : ButtonFace
{
    const float FontSize = 18, PlusWidth = 28, Padding = 11;

    public Purse() => (Color, Pivot) = (Palette.Bone, Pivot.Right);

    /// <summary>"gold" or "cash".</summary>
    public string Icon { get; set => Set(ref field, value); } = "gold";

    public string Text { get; set => Set(ref field, value); } = "0";

    public bool Plus { get; set => Set(ref field, value); }

    protected override Vector2 Measure(Vector2 requested) => new(
        requested.X > 0 ? requested.X : MathF.Ceiling(Brush.MeasureAmount(Text, FontSize)) + 2 * Padding + (Plus ? PlusWidth : 0),
        requested.Y > 0 ? requested.Y : 32);

    protected internal override void Paint(Brush brush)
    {
        var currencyColour = Icon == "gold" ? Palette.Gold : Palette.Cash;
        brush.Tag(brush.Area, Palette.Slate.WithAlpha(0.94f), 7);
        brush.Amount(Icon, Text, new Vector2(Padding, Height / 2), FontSize, currencyColour, Color);
        if (!Plus)
            return;
        var plus = new Box(Width - PlusWidth, 0, PlusWidth, Height);
        brush.Fill(plus, Color.Lerp(Color.Lerp(currencyColour, Color.White, 0.35f * Hover), Color.Black, 0.14f * Press));
        brush.Icon("plus", Box.Around(plus.Center, 14, 14), Palette.Print);
    }
}
