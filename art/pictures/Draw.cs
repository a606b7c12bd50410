using SkiaSharp;

namespace Morvane.Pictures;

/// <summary>One piece of a coloured picture: cut out of card, or only printed on what lies below.</summary>
readonly record struct Piece(SKColor Colour, string Path, bool Printed = false);

/// <summary>Brushes that the pictures share.</summary>
static class Draw
{
    public static SKColor Named(string name) => (SKColor)typeof(Ink).GetField(name)!.GetValue(null)!;

    public static SKPaint Fill(SKColor colour) => new() { Color = colour, IsAntialias = true };

    public static SKPaint Line(SKColor colour, float width) => new()
    {
        Color = colour, IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = width,
        StrokeCap = SKStrokeCap.Round, StrokeJoin = SKStrokeJoin.Round
    };

    /// <summary>Light that spreads from a point: its colours from the middle outwards, each at its share of the radius.</summary>
    public static SKPaint Light(float x, float y, float radius, params (SKColor Colour, float Share)[] rings) => new()
    {
        IsDither = true,
        Shader = SKShader.CreateRadialGradient(new SKPoint(x, y), radius, [.. rings.Select(ring => ring.Colour)], [.. rings.Select(ring => ring.Share)], SKShaderTileMode.Clamp)
    };

    public static SKColor Darker(this SKColor colour, float share = .34f) => colour.Mix(Ink.Void, share);
    public static SKColor Lighter(this SKColor colour, float share = .3f) => colour.Mix(Ink.Bone, share);

    static readonly SKColor Eraser = SKColors.White;

    /// <summary>A one-colour icon. The mark stands in its lower right corner, with a gap around it: a text, or "@" and an icon's name.</summary>
    public static void Glyph(Painter painter, string name, SKRect box, SKColor colour, string? mark = null)
    {
        var canvas = painter.Canvas;
        var icon = Icons.Get(name);
        var scale = Math.Min(box.Width, box.Height) / 26;       // a little air, so that nothing touches its neighbour in an atlas
        canvas.SaveLayer();
        canvas.Save();
        canvas.Translate(box.MidX - 12 * scale, box.MidY - 12 * scale);
        canvas.Scale(scale);
        using var fill = Fill(colour);
        using var line = Line(colour, 2.6f);
        canvas.DrawPath(icon.Solid, fill);
        canvas.DrawPath(icon.Lines, line);
        canvas.Restore();
        if (mark is not null) Mark(painter, mark, box, colour);
        canvas.Restore();
    }

    static void Mark(Painter painter, string mark, SKRect box, SKColor colour)
    {
        var canvas = painter.Canvas;
        var size = box.Height * .46f;
        if (mark.StartsWith('@'))
        {
            var icon = Icons.Get(mark[1..]);
            canvas.Save();
            canvas.Translate(box.Right - size * 1.08f, box.Bottom - size * 1.08f);
            canvas.Scale(size / 24);
            using var gap = Line(Eraser, 6.5f);
            using var wideGap = Line(Eraser, 10);
            gap.BlendMode = wideGap.BlendMode = SKBlendMode.DstOut;
            gap.Style = SKPaintStyle.StrokeAndFill;
            using var hull = new SKPath(icon.Solid) { FillType = SKPathFillType.Winding };
            canvas.DrawPath(hull, gap);
            canvas.DrawPath(icon.Lines, wideGap);
            using var fill = Fill(colour);
            using var line = Line(colour, 3.4f);
            canvas.DrawPath(icon.Solid, fill);
            canvas.DrawPath(icon.Lines, line);
            canvas.Restore();
            return;
        }
        var style = new Style(Face.Head, size);
        var width = style.Set(mark).Length;
        var place = SKRect.Create(box.Right - width - box.Width * .01f, box.Bottom - size * .86f, width, size * .8f);
        using var around = new SKPaint { BlendMode = SKBlendMode.DstOut, ImageFilter = SKImageFilter.CreateDilate(size * .26f, size * .26f) };
        canvas.SaveLayer(around);
        painter.Label(mark, place, style, Eraser);
        canvas.Restore();
        painter.Label(mark, place, style, colour);
    }

    /// <summary>
    /// A coloured picture on a grid of 24: flat card, cut out, with the thick lower edge of the buttons and a dark rim that
    /// holds on any ground.
    /// </summary>
    public static void CutOut(SKCanvas canvas, SKRect box, params Piece[] pieces) => CutOut(canvas, box, 24, pieces);

    public static void CutOut(SKCanvas canvas, SKRect box, float grid, params Piece[] pieces)
    {
        var scale = Math.Min(box.Width, box.Height) / (grid * 1.13f);
        var edge = grid / 24 * .95f;
        canvas.Save();
        canvas.Translate(box.MidX - grid / 2 * scale, box.MidY - grid / 2 * scale - edge * scale * .4f);
        canvas.Scale(scale);
        var paths = pieces.Select(piece => { var path = Icons.Parse(piece.Path); path.FillType = SKPathFillType.EvenOdd; return path; }).ToArray();
        using var rim = Line(Ink.Void.Fade(.9f), grid / 24 * 1.5f);
        rim.Style = SKPaintStyle.StrokeAndFill;
        for (var i = 0; i < pieces.Length; i++)
        {
            if (pieces[i].Printed) continue;
            canvas.DrawPath(paths[i], rim);
            canvas.Translate(0, edge);
            canvas.DrawPath(paths[i], rim);
            canvas.Translate(0, -edge);
        }
        for (var i = 0; i < pieces.Length; i++)
        {
            using var fill = Fill(pieces[i].Colour);
            if (!pieces[i].Printed)
            {
                using var under = Fill(pieces[i].Colour.Mix(SKColors.Black, .52f));
                for (var step = 1; step <= 4; step++)
                {
                    canvas.Translate(0, edge * step / 4);
                    canvas.DrawPath(paths[i], under);
                    canvas.Translate(0, -edge * step / 4);
                }
            }
            canvas.DrawPath(paths[i], fill);
            paths[i].Dispose();
        }
        canvas.Restore();
    }

    /// <summary>An icon printed in one colour, as part of a coloured picture.</summary>
    public static Piece Print(string glyph, SKColor colour, float x, float y, float size)
    {
        var icon = Icons.Get(glyph);
        using var pen = Line(colour, 2.6f);
        using var strokes = pen.GetFillPath(icon.Lines);
        using var path = strokes is null || strokes.IsEmpty ? new SKPath(icon.Solid) : icon.Solid.Op(strokes, SKPathOp.Union);
        path.Transform(SKMatrix.CreateScaleTranslation(size / 24, size / 24, x - size / 2, y - size / 2));
        return new Piece(colour, path.ToSvgPathData(), true);
    }

    /// <summary>Photographs of the dead and of things fill the box; guns are long and lie across it.</summary>
    public static void Photo(SKCanvas canvas, SKImage photo, SKRect box)
    {
        canvas.Save();
        if (photo.Width > photo.Height)
        {
            var (width, height) = (box.Width * 1.24f, box.Width * 1.24f * photo.Height / photo.Width);
            canvas.RotateDegrees(-24, box.MidX, box.MidY);
            box = SKRect.Create(box.MidX - width / 2, box.MidY - height / 2, width, height);
        }
        canvas.DrawImage(photo, box, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
        canvas.Restore();
    }
}
