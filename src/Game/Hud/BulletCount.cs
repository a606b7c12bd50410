using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>
/// Shows the bullets in the magazine in large digits, then a slash and the reserve, or an infinity sign.
/// The slash is at the position of the object.
/// </summary>
public sealed class BulletCount : Widget
{
    const float LargeFontSize = 50, SmallFontSize = 21, Gap = 5;

    /// <summary>Width in units that is left for the reserve, up to the fire button.</summary>
    const float ReserveWidth = 76;

    int magazine;
    int? reserve = 0;

    public BulletCount() => Color = Palette.Bone;

    /// <param name="reserve">The reserve; null if it is unlimited.</param>
    public void Show(int magazine, int? reserve)
    {
        Set(ref this.magazine, magazine);
        Set(ref this.reserve, reserve);
    }

    protected override float PaintMargin => 130;

    protected override Vector2 Measure(Vector2 requested) => new(Gap, LargeFontSize);

    protected override void Paint(Brush brush)
    {
        var colour = magazine == 0 ? Palette.Blood : Color;
        brush.Text($"{magazine}", new Box(-Gap, 0, 0, LargeFontSize), TextStyle.Display, colour, Align.Right, LargeFontSize, onScene: true);
        brush.Text($"/ {reserve}", new Box(Gap, 12, ReserveWidth, LargeFontSize - 12), TextStyle.Number, Color, Align.Left, SmallFontSize, onScene: true);
        if (reserve == null)
            brush.Icon("endless", new Box(Gap + 14, 20, 24, 24), Color, onScene: true);
    }
}
