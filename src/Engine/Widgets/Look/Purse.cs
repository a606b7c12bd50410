using System.Numerics;

namespace Morvane.Engine;

/// <summary>Shows how much of a currency the player has. With a plus it is a button to get more.</summary>
public sealed class Purse : ButtonFace
{
    const float FontSize = 18, PlusWidth = 28, Side = 11;

    public Purse() => (Color, Pivot) = (Ink.Bone, Pivot.Right);

    /// <summary>"gold" or "cash".</summary>
    public string Icon { get; set => Set(ref field, value); } = "gold";

    public string Text { get; set => Set(ref field, value); } = "0";

    public bool Plus { get; set => Set(ref field, value); }

    protected override Vector2 Fit(Vector2 asked) => new(
        asked.X > 0 ? asked.X : MathF.Ceiling(Brush.AmountLength(Text, FontSize)) + 2 * Side + (Plus ? PlusWidth : 0),
        asked.Y > 0 ? asked.Y : 32);

    protected internal override void Paint(Brush brush)
    {
        var money = Icon == "gold" ? Ink.Gold : Ink.Cash;
        brush.Tag(brush.Area, Ink.Slate.WithAlpha(0.94f), 7);
        brush.Amount(Icon, Text, new Vector2(Side, Height / 2), FontSize, money, Color);
        if (!Plus)
            return;
        var plus = new Box(Width - PlusWidth, 0, PlusWidth, Height);
        brush.Fill(plus, Color.Lerp(Color.Lerp(money, Color.White, 0.35f * Hover), Color.Black, 0.14f * Press));
        brush.Icon("plus", Box.Around(plus.Middle, 14, 14), Ink.Print);
    }
}
