using System.Numerics;

namespace Morvane.Engine;

/// <summary>A decorative barcode on tags: bars for each letter of a text, and the text below them.</summary>
public sealed class Barcode : Widget
{
    const float UnitWidth = 1.3f, TextHeight = 14;

    /// <summary>Each bit of a letter becomes a thin or a thick bar, followed by a gap.</summary>
    const int Bits = 6, Thin = 1, Thick = 2;

    public Barcode() => Color = Palette.Print;

    public string Text { get; set => Set(ref field, value); } = "";

    static bool IsThick(char character, int bit) => (character * 37 >> bit & 1) == 1;

    protected override Vector2 Measure(Vector2 requested)
    {
        float width = 0;
        foreach (char character in Text)
            for (int bit = 0; bit < Bits; bit++)
                width += (IsThick(character, bit) ? Thick : Thin) + Thin;
        return new Vector2(width * UnitWidth, requested.Y > 0 ? requested.Y : 44);
    }

    protected internal override void Paint(Brush brush)
    {
        float x = 0;
        foreach (char character in Text)
            for (int bit = 0; bit < Bits; bit++)
            {
                int thickness = IsThick(character, bit) ? Thick : Thin;
                brush.Fill(new Box(x, 0, thickness * UnitWidth, Height - TextHeight - 2), Color);
                x += (thickness + Thin) * UnitWidth;
            }
        brush.Text(Text, new Box(0, Height - TextHeight, Width, TextHeight), TextStyle.Caption, Color, Align.Left);
    }
}
