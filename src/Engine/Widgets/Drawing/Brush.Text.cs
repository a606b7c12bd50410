using System.Numerics;
using SkiaSharp;

namespace Morvane.Engine;

public sealed partial class Brush
{
    /// <summary>Number of subpixel positions at which glyphs are rendered.</summary>
    const int SubpixelPositions = 4;

    static readonly PerRun<TextLayout> measuringLayout = new(() => new TextLayout());

    readonly TextLayout layout = new();

    /// <summary>Returns the width of a line of text in units.</summary>
    public static float MeasureText(string text, TextStyle style, float size = 0) => MeasureText(text, FontSettings.Of(style, size));

    internal static float MeasureText(string text, FontSettings font)
    {
        var layout = measuringLayout.Value;
        layout.SetText(text, font);
        return layout.Size.X;
    }

    /// <summary>
    /// Draws text, vertically centred in a box, and returns its width. Text that is too long shrinks, but not below
    /// 70 % of its size. In a box of one line it shrinks before it wraps.
    /// </summary>
    public float Text(string text, Box box, TextStyle style, Color colour, Align align = Align.Left, float size = 0, bool onScene = false) =>
        Text(text, box, onScene ? FontSettings.Of(style, size).OnScene : FontSettings.Of(style, size), colour, align);

    internal float Text(string text, Box box, FontSettings font, Color colour, Align align = Align.Left)
    {
        layout.SetText(text, font, new Vector2(box.Width, box.Height));
        Text(layout, box, colour, align, 0.5f);
        return layout.Size.X;
    }

    /// <param name="verticalPosition">Vertical position of the lines in the box: 0 at the top, 1 at the bottom.</param>
    /// <param name="visibleCharacters">Number of characters to draw, from the start.</param>
    internal void Text(TextLayout text, Box box, Color colour, Align align, float verticalPosition, int visibleCharacters = int.MaxValue, float shadow = 0)
    {
        var font = text.Font;
        float top = box.Y + (box.Height - text.Size.Y) * verticalPosition;
        float baseLine = top + (font.LineHeight + font.Size * FontSettings.CapHeight) / 2;
        if (shadow > 0)
            Glyphs(text, box, align, baseLine + shadow, visibleCharacters, Palette.Void.WithAlpha(0.6f * colour.A), ignoresTags: true);
        if (font.Outline > 0)
            Glyphs(text, box, align, baseLine, visibleCharacters, Palette.Void.WithAlpha(0.82f * colour.A), ignoresTags: true,
                outlineWidth: font.Outline * density);
        Glyphs(text, box, align, baseLine, visibleCharacters, colour, ignoresTags: false);
    }

    void Glyphs(TextLayout text, Box box, Align align, float baseLine, int visibleCharacters, Color colour, bool ignoresTags, float outlineWidth = 0)
    {
        float size = text.Font.Size, letterSpacing = text.LetterSpacing;
        uint textColour = Pack(colour);
        foreach (var line in text.Lines)
        {
            float space = box.Width - line.Width * size;
            float x = box.X + (align switch { Align.Center => space / 2, Align.Right => space, _ => 0 });
            float y = MathF.Round(baseLine * density);
            for (int i = line.First; i < line.End; i++)
            {
                var glyph = text.Text[i];
                if (glyph.Kind == GlyphKind.Ink && glyph.CharacterIndex < visibleCharacters)
                {
                    var tint = ignoresTags || glyph.Colour == 0 ? textColour : Pack(Palette.GetTagColour(text.Text.Colours[glyph.Colour - 1], colour));
                    Glyph(glyph, (x + glyph.OffsetX * size) * density, y - MathF.Round(glyph.OffsetY * size * density), size * density, outlineWidth, tint);
                }
                x += (glyph.Advance + (glyph.Advance > 0 ? letterSpacing : 0)) * size;
            }
            baseLine += text.Font.LineHeight;
        }
    }

    void Glyph(in ShapedGlyph glyph, float x, float y, float size, float outlineWidth, uint colour)
    {
        float step = MathF.Floor(x * SubpixelPositions + 0.5f);
        float pixel = MathF.Floor(step / SubpixelPositions);
        int phase = (int)(step - pixel * SubpixelPositions);
        var kind = outlineWidth > 0 ? AtlasRegionKind.GlyphOutline : AtlasRegionKind.Glyph;
        var key = new AtlasRegionKey(kind, glyph.Id, size, phase, outlineWidth, glyph.Typeface);
        if (!DynamicAtlases.Current.TryGet(key, out var region))
            region = PaintGlyph(key, glyph.Typeface.GetFont(size), glyph.Id, (float)phase / SubpixelPositions, outlineWidth);
        if (region.Width > 1)
            DrawRegion(region, new Vector2(pixel, y), colour);
    }

    static AtlasRegion PaintGlyph(AtlasRegionKey key, SKFont font, ushort glyph, float phase, float outlineWidth)
    {
        font.GetGlyphWidths([glyph], out SKRect[] bounds);
        var box = bounds[0];
        if (box.IsEmpty)
            return DynamicAtlases.Current.Paint(key, 1, 1, 0, 0, static _ => { });
        box.Offset(phase, 0);
        box.Inflate(outlineWidth + 1, outlineWidth + 1);
        var (left, top) = ((int)MathF.Floor(box.Left), (int)MathF.Floor(box.Top));
        return DynamicAtlases.Current.Paint(key, (int)MathF.Ceiling(box.Right) - left, (int)MathF.Ceiling(box.Bottom) - top, left, top, canvas =>
        {
            using var paint = White(outlineWidth * 2);
            if (outlineWidth > 0)
                paint.Style = SKPaintStyle.StrokeAndFill;
            using var builder = new SKTextBlobBuilder();
            builder.AddRun([glyph], font, new SKPoint(phase - left, -top));
            using var blob = builder.Build();
            canvas.DrawText(blob, 0, 0, paint);
        });
    }
}
