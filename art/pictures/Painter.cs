using SkiaSharp;

namespace Morvane.Pictures;

/// <summary>Draws elements of the interface style on a canvas that is scaled to interface units.</summary>
sealed class Painter(SKCanvas canvas)
{
    public SKCanvas Canvas => canvas;

    /// <summary>
    /// Returns the outline of a morgue tag, the basic shape of the interface. The left corners
    /// are cut off, or the top ones if it hangs.
    /// </summary>
    public static SKPath TagPath(SKRect r, float cut, bool hanging = false)
    {
        using var path = new SKPathBuilder();
        path.AddPoly(hanging
            ? [new(r.Left + cut, r.Top), new(r.Right - cut, r.Top), new(r.Right, r.Top + cut),
                new(r.Right, r.Bottom), new(r.Left, r.Bottom), new(r.Left, r.Top + cut)]
            : [new(r.Left + cut, r.Top), new(r.Right, r.Top), new(r.Right, r.Bottom),
                new(r.Left + cut, r.Bottom), new(r.Left, r.Bottom - cut), new(r.Left, r.Top + cut)], true);
        return path.Detach();
    }

    /// <summary>Draws a tag of coloured card with an eyelet and a soft shadow.</summary>
    public void Tag(SKRect r, SKColor colour, float cut, bool eyelet = true, bool shadow = true)
    {
        using var shape = TagPath(r, cut);
        if (shadow)
        {
            using var soft = Draw.Fill(SKColors.Black.Fade(.55f));
            soft.MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 9);
            canvas.Save();
            canvas.Translate(0, 6);
            canvas.DrawPath(shape, soft);
            canvas.Restore();
        }
        using var fill = Draw.Fill(colour);
        canvas.DrawPath(shape, fill);
        if (!eyelet)
            return;
        float radius = Math.Min(5, r.Height * .105f);
        var hole = new SKPoint(r.Left + cut + 4, r.MidY);
        using var punched = Draw.Fill(Palette.Void.Fade(.88f));
        using var ring = Draw.Line(colour.Mix(Palette.Print, .38f), radius * .42f);
        canvas.DrawCircle(hole, radius, punched);
        canvas.DrawCircle(hole, radius * 1.2f, ring);
    }

    /// <summary>Draws a stretchable button without text: a tag with a thick bottom edge.</summary>
    public void Button(SKRect r, SKColor colour, bool isPaper, bool isLive = true)
    {
        var face = r with { Bottom = r.Bottom - 3 };
        if (isLive)
        {
            using var under = TagPath(SKRect.Create(face.Left, face.Top + 3, face.Width, face.Height), 10);
            using var dark = Draw.Fill(colour.Mix(SKColors.Black, .52f));
            canvas.DrawPath(under, dark);
        }
        Tag(face, colour, 10, eyelet: isPaper && isLive, shadow: false);
    }

    /// <summary>Draws a dark panel with a thin, light top edge.</summary>
    public void Slab(SKRect r, float cut)
    {
        using var shape = TagPath(r, cut);
        using var fill = Draw.Fill(Palette.Slab);
        using var edge = Draw.Fill(Palette.Bone.Fade(.22f));
        canvas.DrawPath(shape, fill);
        canvas.DrawRect(r.Left + cut, r.Top, r.Width - cut, 1, edge);
    }

    /// <summary>Draws a card of a list, with a line in the colour of its tier at the bottom.</summary>
    public void Card(SKRect r, SKColor tier)
    {
        using var shape = TagPath(r, 9);
        using var fill = Draw.Fill(Palette.Slate.Fade(.94f));
        using var foot = Draw.Fill(tier);
        canvas.DrawPath(shape, fill);
        canvas.DrawRect(r.Left + 9, r.Bottom - 3, r.Width - 9, 3, foot);
    }

    /// <summary>Draws the thread of a hanging tag.</summary>
    public void Thread(SKPoint from, SKPoint to, float sag, SKColor? colour = null)
    {
        using var builder = new SKPathBuilder();
        builder.MoveTo(from);
        builder.CubicTo(from.X, from.Y + sag, to.X - sag, to.Y - sag * .2f, to.X, to.Y);
        using var path = builder.Detach();
        using var dark = Draw.Line(Palette.Void.Fade(.8f), 3.4f);
        using var light = Draw.Line(colour ?? Palette.BoneShade, 1.4f);
        canvas.DrawPath(path, dark);
        canvas.DrawPath(path, light);
    }

    /// <summary>
    /// Draws one line of text at the left of the box, vertically centred by the height of its capitals. Returns its length.
    /// </summary>
    public float Label(string text, SKRect box, Style style, SKColor colour)
    {
        var (line, length) = style.Shape(text);
        using var fill = Draw.Fill(colour);
        canvas.DrawText(line, box.Left, box.MidY + style.Size * .357f, fill);
        line.Dispose();
        return length;
    }

    public void Icon(string name, SKRect box, SKColor colour)
    {
        var icon = Icons.Get(name);
        float scale = Math.Min(box.Width, box.Height) / 24;
        canvas.Save();
        canvas.Translate(box.MidX - 12 * scale, box.MidY - 12 * scale);
        canvas.Scale(scale);
        using var fill = Draw.Fill(colour);
        using var line = Draw.Line(colour, 2.6f);
        canvas.DrawPath(icon.Solid, fill);
        canvas.DrawPath(icon.Lines, line);
        canvas.Restore();
    }
}
