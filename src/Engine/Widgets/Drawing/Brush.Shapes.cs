using System.Numerics;
using SkiaSharp;

namespace Morvane.Engine;

public sealed partial class Brush
{
    /// <summary>Width and height in pixels of the white square in the atlas.</summary>
    const int WhiteSide = 4;

    /// <summary>Fills a box with a colour. The edges are sharp.</summary>
    public void Fill(Box box, Color colour)
    {
        var white = WhiteRegion();
        var uv = ToTexture(white.X + WhiteSide / 2, white.Y + WhiteSide / 2);
        var from = new Vector2(Snap(box.X), Snap(box.Y));
        var to = new Vector2(Snap(box.Right), Snap(box.Bottom));
        // At least one pixel, so that thin lines do not disappear.
        to = Vector2.Max(to, from + new Vector2(box.Width > 0 ? 1 : 0, box.Height > 0 ? 1 : 0));
        Quad(white.Atlas, from, to, uv, uv, Pack(colour));
    }

    /// <summary>Draws a gradient, downwards or to the right.</summary>
    public void Shade(Box box, Color from, Color to, bool sideways = false)
    {
        var white = WhiteRegion();
        var uv = ToTexture(white.X + WhiteSide / 2, white.Y + WhiteSide / 2);
        var corners = mesh.Add(white.Atlas);
        var (start, end) = (Pack(from), Pack(to));
        SetCorner(ref corners[0], new(Snap(box.X), Snap(box.Y)), uv, start);
        SetCorner(ref corners[1], new(Snap(box.Right), Snap(box.Y)), uv, sideways ? end : start);
        SetCorner(ref corners[2], new(Snap(box.Right), Snap(box.Bottom)), uv, end);
        SetCorner(ref corners[3], new(Snap(box.X), Snap(box.Bottom)), uv, sideways ? start : end);
    }

    /// <summary>
    /// Draws a morgue tag, the basic shape of the interface. The left corners are cut off; the right ones if it
    /// is mirrored, or the top ones if it hangs.
    /// </summary>
    public void Tag(Box box, Color colour, float cut, bool hanging = false, bool mirrored = false)
    {
        if (cut <= 0)
        {
            Fill(box, colour);
            return;
        }
        float corner = cut * density;
        int margin = (int)MathF.Ceiling(corner) + 1;
        var key = new AtlasRegionKey(AtlasRegionKind.Tag, corner, hanging ? 1 : 0);
        if (!DynamicAtlases.Current.TryGet(key, out var region))
            region = PaintTag(key, corner, margin, hanging, blur: 0);
        StretchRegion(region, new(Snap(box.X), Snap(box.Y)), new(Snap(box.Right), Snap(box.Bottom)), new(margin), Pack(colour), mirrored);
    }

    /// <summary>Draws the soft shadow of a tag or, with a cut of 0, of a rectangular panel.</summary>
    public void Shadow(Box box, float cut, bool hanging = false, float drop = 6, float blur = 9, float alpha = 0.55f,
        bool mirrored = false)
    {
        float corner = cut * density, soft = blur * density;
        int padding = GetBlurPadding(soft), margin = (int)MathF.Ceiling(corner) + padding + 1;
        var key = new AtlasRegionKey(AtlasRegionKind.TagShadow, corner, hanging ? 1 : 0, soft);
        if (!DynamicAtlases.Current.TryGet(key, out var region))
            region = PaintTag(key, corner, margin, hanging, soft);
        StretchRegion(region, new(Snap(box.X) - padding, Snap(box.Y + drop) - padding), new(Snap(box.Right) + padding, Snap(box.Bottom + drop) + padding),
            new(margin + padding), Pack(Color.Black.WithAlpha(alpha)), mirrored);
    }

    /// <summary>Returns how far a blur extends beyond its shape, in pixels.</summary>
    static int GetBlurPadding(float blur) => (int)MathF.Ceiling(blur * 2.5f);

    static AtlasRegion PaintTag(AtlasRegionKey key, float corner, int margin, bool hanging, float blur)
    {
        int padding = GetBlurPadding(blur), side = 2 * (margin + padding) + 2;
        return DynamicAtlases.Current.Paint(key, side, side, left: 0, top: 0, canvas =>
        {
            using var paint = White();
            if (blur > 0)
                paint.MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, blur);
            using var path = TagPath(SKRect.Create(padding, padding, side - 2 * padding, side - 2 * padding), corner, hanging);
            canvas.DrawPath(path, paint);
        });
    }

    internal static SKPath TagPath(SKRect box, float cut, bool hanging)
    {
        using var path = new SKPathBuilder();
        path.MoveTo(box.Left + cut, box.Top);
        if (hanging)
        {
            path.LineTo(box.Right - cut, box.Top);
            path.LineTo(box.Right, box.Top + cut);
            path.LineTo(box.Right, box.Bottom);
            path.LineTo(box.Left, box.Bottom);
        }
        else
        {
            path.LineTo(box.Right, box.Top);
            path.LineTo(box.Right, box.Bottom);
            path.LineTo(box.Left + cut, box.Bottom);
            path.LineTo(box.Left, box.Bottom - cut);
        }
        path.LineTo(box.Left, box.Top + cut);
        path.Close();
        return path.Detach();
    }

    /// <summary>Draws the outline of a tag, centred on the edges of the box.</summary>
    public void Frame(Box box, Color colour, float cut, float width)
    {
        float corner = cut * density, stroke = width * density;
        int padding = (int)MathF.Ceiling(stroke / 2) + 1, margin = (int)MathF.Ceiling(corner) + 2 * padding + 1;
        var key = new AtlasRegionKey(AtlasRegionKind.Frame, corner, stroke);
        if (!DynamicAtlases.Current.TryGet(key, out var region))
            region = PaintFrame(key, corner, stroke, padding, margin);
        var low = new Vector2(Snap(box.X) - padding, Snap(box.Y) - padding);
        var high = new Vector2(Snap(box.Right) + padding, Snap(box.Bottom) + padding);
        StretchRegion(region, low, high, new(margin), Pack(colour));
    }

    static AtlasRegion PaintFrame(AtlasRegionKey key, float corner, float stroke, int padding, int margin)
    {
        int side = 2 * margin + 2;
        return DynamicAtlases.Current.Paint(key, side, side, left: 0, top: 0, canvas =>
        {
            using var paint = White(stroke);
            paint.StrokeJoin = SKStrokeJoin.Miter;
            using var path = TagPath(SKRect.Create(padding, padding, side - 2 * padding, side - 2 * padding), corner, false);
            canvas.DrawPath(path, paint);
        });
    }

    /// <summary>Draws a box with rounded corners.</summary>
    public void Rounded(Box box, Color colour, float radius)
    {
        float corner = Math.Min(radius, Math.Min(box.Width, box.Height) / 2) * density;
        int margin = (int)MathF.Ceiling(corner);
        var key = new AtlasRegionKey(AtlasRegionKind.Rounded, corner);
        if (!DynamicAtlases.Current.TryGet(key, out var region))
            region = PaintRounded(key, corner, margin);
        StretchRegion(region, new(Snap(box.X), Snap(box.Y)), new(Snap(box.Right), Snap(box.Bottom)), new(margin), Pack(colour));
    }

    static AtlasRegion PaintRounded(AtlasRegionKey key, float corner, int margin)
    {
        int side = 2 * margin + 2;
        return DynamicAtlases.Current.Paint(key, side, side, left: 0, top: 0, canvas =>
        {
            using var paint = White();
            canvas.DrawRoundRect(SKRect.Create(0, 0, side, side), corner, corner, paint);
        });
    }

    /// <summary>Draws a disc or, with a width, a ring centred on the radius.</summary>
    public void Circle(Vector2 center, float radius, Color colour, float width = 0) =>
        DrawRegion(CircleRegion(radius, width), center * density, Pack(colour));

    /// <summary>Draws a fraction of a ring, 0 to 1, starting at the top.</summary>
    public void Arc(Vector2 center, float radius, float width, float fraction, Color colour, bool clockwise = true)
    {
        var region = CircleRegion(radius, width);
        var from = center * density + new Vector2(region.Left, region.Top);
        RadialFill(region.Atlas, from, from + new Vector2(region.Width, region.Height), ToTexture(region.X, region.Y),
            ToTexture(region.X + region.Width, region.Y + region.Height), fraction, clockwise, Pack(colour), grey: 0);
    }

    AtlasRegion CircleRegion(float radius, float width)
    {
        // Rounded to quarter pixels, so that almost equal radii share one cached image.
        float size = MathF.Round(radius * density * 4) / 4, stroke = width * density;
        var key = new AtlasRegionKey(AtlasRegionKind.Circle, size, stroke);
        return DynamicAtlases.Current.TryGet(key, out var region) ? region : PaintCircle(key, size, stroke);
    }

    static AtlasRegion PaintCircle(AtlasRegionKey key, float radius, float stroke)
    {
        int half = (int)MathF.Ceiling(radius + stroke / 2) + 1;
        return DynamicAtlases.Current.Paint(key, 2 * half, 2 * half, -half, -half, canvas =>
        {
            using var paint = White(stroke);
            canvas.DrawCircle(half, half, radius, paint);
        });
    }

    /// <summary>
    /// Draws a radial fill of an image, starting at the top. Each quarter is one quad, and
    /// the last one is cut where the fill ends.
    /// </summary>
    void RadialFill(object texture, Vector2 from, Vector2 to, Vector2 textureFrom, Vector2 textureTo, float fraction, bool clockwise, uint colour, float grey)
    {
        for (int quarter = 0; quarter < 4 && fraction * 4 > quarter; quarter++)
        {
            float angle = Math.Min(1, fraction * 4 - quarter) * MathF.PI / 2;
            float tangent = MathF.Tan(angle);
            // Coordinates from -1 to 1 around the centre, with the start of the quarter at the top.
            // The tangent is infinite at a right angle, so the edge is set to 0 from 1.5707 on, which is almost π/2.
            var fillEdge = angle <= MathF.PI / 4 ? new Vector2(tangent, -1) : new Vector2(1, angle > 1.5707f ? 0 : -1 / tangent);
            var corner = angle <= MathF.PI / 4 ? fillEdge : new Vector2(1, -1);
            var corners = mesh.Add(texture);
            Span<Vector2> points = [Vector2.Zero, new(0, -1), corner, fillEdge];
            for (int i = 0; i < 4; i++)
            {
                var point = points[i];
                for (int quarterTurn = 0; quarterTurn < quarter; quarterTurn++)
                    point = new Vector2(-point.Y, point.X);
                var position = (new Vector2(clockwise ? point.X : -point.X, point.Y) + Vector2.One) / 2;
                SetCorner(ref corners[i], from + (to - from) * position, textureFrom + (textureTo - textureFrom) * position, colour, grey);
            }
        }
    }

    /// <summary>Draws an anti-aliased line in any direction.</summary>
    public void Line(Vector2 from, Vector2 to, float width, Color colour) => Line([from, to], width, colour);

    /// <summary>Draws an anti-aliased line through several points.</summary>
    public void Line(ReadOnlySpan<Vector2> points, float width, Color colour)
    {
        var white = WhiteRegion();
        var uv = ToTexture(white.X + WhiteSide / 2, white.Y + WhiteSide / 2);
        float half = Math.Max(0.5f, width * density / 2);
        var solid = Pack(colour);
        for (int i = 0; i + 1 < points.Length; i++)
        {
            var (start, end) = (points[i] * density, points[i + 1] * density);
            var (normal, nextNormal) = (GetNormal(points, i), GetNormal(points, i + 1));
            // A solid strip between two edges of one pixel, which fade out.
            Span<(float From, float To, uint ColourFrom, uint ColourTo)> strips =
                [(-half - 0.5f, 0.5f - half, 0, solid), (0.5f - half, half - 0.5f, solid, solid), (half - 0.5f, half + 0.5f, solid, 0)];
            foreach (var strip in strips)
            {
                if (strip.To <= strip.From)
                    continue;
                var corners = mesh.Add(white.Atlas);
                SetCorner(ref corners[0], start + normal * strip.From, uv, strip.ColourFrom);
                SetCorner(ref corners[1], end + nextNormal * strip.From, uv, strip.ColourFrom);
                SetCorner(ref corners[2], end + nextNormal * strip.To, uv, strip.ColourTo);
                SetCorner(ref corners[3], start + normal * strip.To, uv, strip.ColourTo);
            }
        }
    }

    /// <summary>Returns the normal of the line at a point, pointing to the right of its direction.</summary>
    static Vector2 GetNormal(ReadOnlySpan<Vector2> points, int index)
    {
        var direction = points[Math.Min(index + 1, points.Length - 1)] - points[Math.Max(index - 1, 0)];
        return direction == Vector2.Zero ? Vector2.Zero : Vector2.Normalize(new Vector2(-direction.Y, direction.X));
    }

    /// <summary>Draws soft light or shade that fades out towards the sides of the box.</summary>
    public void Light(Box box, Color colour)
    {
        const int side = 128;
        var key = new AtlasRegionKey(AtlasRegionKind.Light);
        if (!DynamicAtlases.Current.TryGet(key, out var region))
            region = DynamicAtlases.Current.Paint(key, side, side, left: 0, top: 0, static canvas =>
            {
                using var paint = White();
                paint.IsDither = true;
                paint.Shader = SKShader.CreateRadialGradient(new SKPoint(side / 2, side / 2), side / 2,
                    [SKColors.White, SKColors.White.WithAlpha(191), SKColors.White.WithAlpha(77), SKColors.White.WithAlpha(0)],
                    [0, 0.25f, 0.55f, 1], SKShaderTileMode.Clamp);
                canvas.DrawRect(0, 0, side, side, paint);
            });
        Quad(region.Atlas, new(Snap(box.X), Snap(box.Y)), new(Snap(box.Right), Snap(box.Bottom)),
            ToTexture(region.X + 0.5f, region.Y + 0.5f), ToTexture(region.X + region.Width - 0.5f, region.Y + region.Height - 0.5f), Pack(colour));
    }

    /// <summary>Returns a white square. Plain areas show its centre, where filtering does not mix in neighbouring images.</summary>
    static AtlasRegion WhiteRegion()
    {
        var key = new AtlasRegionKey(AtlasRegionKind.Dot);
        return DynamicAtlases.Current.TryGet(key, out var region)
            ? region
            : DynamicAtlases.Current.Paint(key, WhiteSide, WhiteSide, left: 0, top: 0, static canvas => canvas.Clear(SKColors.White));
    }
}
