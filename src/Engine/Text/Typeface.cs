using SkiaSharp;
using SkiaSharp.HarfBuzz;

namespace Morvane.Engine;

/// <summary>A font, ready for shaping and drawing.</summary>
sealed class Typeface
{
    /// <summary>Units per font size (em) in the results of shaping.</summary>
    public const float Em = 1 << 16;

    readonly SKTypeface skia;
    readonly Dictionary<float, SKFont> sizes = [];

    public HarfBuzzSharp.Font ShapingFont { get; }

    public Typeface(SKTypeface skia)
    {
        this.skia = skia;
        // The blob keeps the stream open as long as the font is used for shaping, and then closes it.
        using var blob = skia.OpenStream(out int index).ToHarfBuzzBlob();
        using var face = new HarfBuzzSharp.Face(blob, index);
        ShapingFont = new HarfBuzzSharp.Font(face);
        ShapingFont.SetScale((int)Em, (int)Em);
        ShapingFont.SetFunctionsOpenType();
    }

    public bool HasGlyph(int character) => ShapingFont.TryGetNominalGlyph((uint)character, out _);

    /// <summary>Returns the font for drawing. Hinting is off, so that letter spacing stays the same at any size.</summary>
    public SKFont GetFont(float pixels)
    {
        if (!sizes.TryGetValue(pixels, out var font))
            sizes[pixels] = font = new SKFont(skia, pixels)
            {
                Subpixel = true, Hinting = SKFontHinting.None, Edging = SKFontEdging.Antialias,
            };
        return font;
    }
}
