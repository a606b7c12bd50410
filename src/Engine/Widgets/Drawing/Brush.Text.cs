using System.Numerics;
using SkiaSharp;

namespace Morvane.Engine;

public sealed partial class Brush
{
    /// <summary>Number of subpixel positions at which glyphs are rendered.</summary>
    const int Phases = 4;

    static readonly PerRun<TextLayout> measuring = new(() => new TextLayout());

    readonly TextLayout layout = new();

    /// <summary>Returns the width of a line of text in units.</summary>
    public static float Length(string text, TextStyle style, float size = 0) => Length(text, Lettering.Of(style, size));

    internal static float Length(string text, Lettering lettering)
    {
        var layout = measuring.Value;
        layout.Set(text, lettering);
        return layout.Size.X;
    }

    /// <summary>
    /// Draws text, vertically centred in a box, and returns its width. Text that is too long shrinks to 70 % at most. In a
    /// box of one line it shrinks before it wraps.
    /// </summary>
    public float Text(string text, Box box, TextStyle style, Color colour, Align align = Align.Left, float size = 0, bool onScene = false) =>
        Text(text, box, onScene ? Lettering.Of(style, size).OnScene : Lettering.Of(style, size), colour, align);

    internal float Text(string text, Box box, Lettering lettering, Color colour, Align align = Align.Left)
    {
        layout.Set(text, lettering, new Vector2(box.Width, box.Height));
        Text(layout, box, colour, align, 0.5f);
        return layout.Size.X;
    }

    /// <param name="upright">Vertical position of the lines in the box: 0 at the top, 1 at the bottom.</param>
    /// <param name="letters">Number of characters to draw, from the start.</param>
    internal void Text(TextLayout text, Box box, Color colour, Align align, float upright, int letters = int.MaxValue, float shadow = 0)
    {
        var lettering = text.Lettering;
        float top = box.Y + (box.Height - text.Size.Y) * upright;
        float baseLine = top + (lettering.Leading + lettering.Size * Lettering.CapHeight) / 2;
        if (shadow > 0)
            Glyphs(text, box, align, baseLine + shadow, letters, Ink.Void.WithAlpha(0.6f * colour.A), isPlain: true);
        if (lettering.Outline > 0)
            Glyphs(text, box, align, baseLine, letters, Ink.Void.WithAlpha(0.82f * colour.A), isPlain: true, rim: lettering.Outline * density);
        Glyphs(text, box, align, baseLine, letters, colour, isPlain: false);
    }

    void Glyphs(TextLayout text, Box box, Align align, float baseLine, int letters, Color colour, bool isPlain, float rim = 0)
    {
        float size = text.Lettering.Size, track = text.Track;
        uint own = Pack(colour);
        foreach (var line in text.Lines)
        {
            float room = box.Width - line.Width * size;
            float x = box.X + (align switch { Align.Center => room / 2, Align.Right => room, _ => 0 });
            float y = MathF.Round(baseLine * density);
            for (int i = line.First; i < line.End; i++)
            {
                var glyph = text.Text[i];
                if (glyph.Kind == GlyphKind.Ink && glyph.Letter < letters)
                {
                    var tint = isPlain || glyph.Colour == 0 ? own : Pack(Ink.ForText(text.Text.Colours[glyph.Colour - 1], colour));
                    Glyph(glyph, (x + glyph.OffsetX * size) * density, y - MathF.Round(glyph.OffsetY * size * density), size * density, rim, tint);
                }
                x += (glyph.Advance + (glyph.Advance > 0 ? track : 0)) * size;
            }
            baseLine += text.Lettering.Leading;
        }
    }

    void Glyph(in ShapedGlyph glyph, float x, float y, float size, float rim, uint colour)
    {
        float step = MathF.Floor(x * Phases + 0.5f);
        float pixel = MathF.Floor(step / Phases);
        int phase = (int)(step - pixel * Phases);
        var key = new SheetRegionKey(rim > 0 ? SheetRegionKind.GlyphRim : SheetRegionKind.Glyph, glyph.Id, size, phase, rim, glyph.Typeface);
        if (!DynamicAtlases.Current.TryGet(key, out var region))
            region = PaintGlyph(key, glyph.Typeface.At(size), glyph.Id, (float)phase / Phases, rim);
        if (region.Width > 1)
            DrawImage(region, new Vector2(pixel, y), colour);
    }

    static SheetRegion PaintGlyph(SheetRegionKey key, SKFont font, ushort glyph, float phase, float rim)
    {
        font.GetGlyphWidths([glyph], out SKRect[] bounds);
        var box = bounds[0];
        if (box.IsEmpty)
            return DynamicAtlases.Current.Paint(key, 1, 1, 0, 0, static _ => { });
        box.Offset(phase, 0);
        box.Inflate(rim + 1, rim + 1);
        var (left, top) = ((int)MathF.Floor(box.Left), (int)MathF.Floor(box.Top));
        return DynamicAtlases.Current.Paint(key, (int)MathF.Ceiling(box.Right) - left, (int)MathF.Ceiling(box.Bottom) - top, left, top, canvas =>
        {
            using var paint = White(rim * 2);
            if (rim > 0)
                paint.Style = SKPaintStyle.StrokeAndFill;
            using var builder = new SKTextBlobBuilder();
            builder.AddRun([glyph], font, new SKPoint(phase - left, -top));
            using var blob = builder.Build();
            canvas.DrawText(blob, 0, 0, paint);
        });
    }
}
