using SkiaSharp;
using SkiaSharp.HarfBuzz;

namespace Morvane.Pictures;

enum Face { Head, Label }

/// <summary>Text in a font of the interface.</summary>
readonly record struct Style(Face Face, float Size, float LetterSpacing = 0)
{
    static readonly Dictionary<Face, SKTypeface> typefaces = Enum.GetValues<Face>()
        .ToDictionary(face => face, face => SKTypeface.FromStream(typeof(Engine.Palette).Assembly.GetManifestResourceStream($"{face}.ttf")));

    /// <summary>Returns a line of text that starts at the origin, and its length.</summary>
    public (SKTextBlob Line, float Length) Shape(string text)
    {
        using var font = new SKFont(typefaces[Face], Size) { Subpixel = true, Hinting = SKFontHinting.None, Edging = SKFontEdging.Antialias };
        using var shaper = new SKShaper(typefaces[Face]);
        using var builder = new SKTextBlobBuilder();
        var shaped = shaper.Shape(text, font);
        var run = builder.AllocatePositionedRun(font, shaped.Codepoints.Length);
        for (int i = 0; i < shaped.Codepoints.Length; i++)
        {
            run.Glyphs[i] = (ushort)shaped.Codepoints[i];
            run.Positions[i] = new SKPoint(shaped.Points[i].X + i * LetterSpacing, shaped.Points[i].Y);
        }
        return (builder.Build()!, shaped.Width + (shaped.Codepoints.Length - 1) * LetterSpacing);
    }
}
