using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>
/// Shows the bullets in the magazine in large digits, then a slash and the reserve, or an infinity sign.
/// The slash is at the position of the object.
/// </summary>
public sealed class BulletCount : Widget
{
    const float Large = 50, Small = 21, Gap = 5;

    /// <summary>Width in units that is left for the reserve, up to the fire button.</summary>
    const float StockRoom = 76;

    int magazine;
    int? stock = 0;

    public BulletCount() => Color = Ink.Bone;

    /// <param name="stock">The reserve; null if it is unlimited.</param>
    public void Show(int magazine, int? stock)
    {
        Set(ref this.magazine, magazine);
        Set(ref this.stock, stock);
    }

    protected override float Reach => 130;

    protected override Vector2 Fit(Vector2 asked) => new(Gap, Large);

    protected override void Paint(Brush brush)
    {
        var colour = magazine == 0 ? Ink.Blood : Color;
        brush.Text($"{magazine}", new Box(-Gap, 0, 0, Large), TextStyle.Display, colour, Align.Right, Large, onScene: true);
        brush.Text($"/ {stock}", new Box(Gap, 12, StockRoom, Large - 12), TextStyle.Number, Color, Align.Left, Small, onScene: true);
        if (stock == null)
            brush.Icon("endless", new Box(Gap + 14, 20, 24, 24), Color, onScene: true);
    }
}
