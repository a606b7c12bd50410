using SkiaSharp;
using SkiaSharp.HarfBuzz;

namespace Morvane.Engine;

/// <summary>One font file, ready to be measured and painted.</summary>
sealed class Typeface
{
    /// <summary>Shaping counts in this many parts of the type's size.</summary>
    public const float Em = 1 << 16;

    readonly SKTypeface skia;
    readonly Dictionary<float, SKFont> sizes = [];

    public HarfBuzzSharp.Font Shaping { get; }

    public Typeface(SKTypeface skia)
    {
        this.skia = skia;
        // The blob reads from the stream for as long as anybody shapes with it, and then closes it.
        using var blob = skia.OpenStream(out int index).ToHarfBuzzBlob();
        using var face = new HarfBuzzSharp.Face(blob, index);
        Shaping = new HarfBuzzSharp.Font(face);
        Shaping.SetScale((int)Em, (int)Em);
        Shaping.SetFunctionsOpenType();
    }

    public bool Has(int character) => Shaping.TryGetNominalGlyph((uint)character, out _);

    /// <summary>For painting: without hinting, so that letters keep their distances at any size.</summary>
    public SKFont At(float pixels)
    {
        if (!sizes.TryGetValue(pixels, out var font))
            sizes[pixels] = font = new SKFont(skia, pixels)
            {
                Subpixel = true, Hinting = SKFontHinting.None, Edging = SKFontEdging.Antialias,
            };
        return font;
    }
}
