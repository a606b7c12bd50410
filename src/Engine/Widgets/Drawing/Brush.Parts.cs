using System.Numerics;
using SkiaSharp;

namespace Morvane.Engine;

// Shapes that several widgets share.
public sealed partial class Brush
{
    /// <summary>Distance from the left edge of an amount's icon to its number, as a multiple of the font size.</summary>
    const float AmountNumberLeft = 1.38f;

    /// <summary>Returns the radius of the eyelet of a tag that does not hang.</summary>
    internal static float GetEyeletRadius(float tagHeight) => Math.Min(5, tagHeight * 0.105f);

    /// <summary>Draws a punched hole with a darker ring.</summary>
    public void Eyelet(Vector2 center, float radius, Color paper)
    {
        Circle(center, radius, Palette.Void.WithAlpha(0.88f));
        Circle(center, radius * 1.2f, Color.Lerp(paper, Palette.Print, 0.38f), radius * 0.42f);
    }

    /// <summary>Draws a thread that sags between two points.</summary>
    public void Thread(Vector2 from, Vector2 to, float sag, Color colour)
    {
        // One segment for every few pixels.
        int segments = Math.Clamp((int)(Vector2.Distance(from, to) * density / 5), 3, 20);
        Vector2 near = from + new Vector2(0, sag), far = to - new Vector2(sag, sag * 0.2f);
        // A cubic Bézier curve from one end to the other, with the control points "near" and "far".
        Span<Vector2> points = stackalloc Vector2[segments + 1];
        for (int i = 0; i <= segments; i++)
        {
            float t = (float)i / segments, s = 1 - t;
            points[i] = s * s * s * from + 3 * s * s * t * near + 3 * s * t * t * far + t * t * t * to;
        }
        Line(points, 3.4f, Palette.Void.WithAlpha(0.8f));
        Line(points, 1.4f, colour);
    }

    /// <summary>Draws an icon followed by a number. The position is the centre of the left edge.</summary>
    /// <param name="onScene">Whether it is drawn over the 3D scene, where it needs a dark outline.</param>
    public void Amount(string icon, string number, Vector2 at, float size, Color iconColour, Color colour, bool onScene = false)
    {
        Icon(icon, new Box(at.X, at.Y - size * 0.55f, size * 1.1f, size * 1.1f), iconColour, onScene);
        Text(number, new Box(at.X + size * AmountNumberLeft, at.Y - size, 0, size * 2), TextStyle.Number, colour, Align.Left, size, onScene);
    }

    internal static float MeasureAmount(string number, float size) => size * AmountNumberLeft + MeasureText(number, TextStyle.Number, size);

    /// <summary>
    /// Draws a key with its name or, if there is an icon of that name, the icon, such as a mouse with the button to press.
    /// </summary>
    public void KeyCap(Vector2 center, string key)
    {
        if (IconShapes.TryGet(key, out _))
        {
            Icon(key, Box.Around(center, 25, 25), Palette.Bone, onScene: true);
            return;
        }
        var box = Box.Around(center, Math.Max(17, MeasureText(key, TextStyle.Caption) + 9), 17);
        Rounded(box.Inset(-1.5f, -1.5f), Palette.Void.WithAlpha(0.85f), 4);
        Rounded(box, Palette.Bone, 3);
        Text(key, box, new FontSettings(Face.Label, 13, Caps: true), Palette.Print, Align.Center);
    }

    /// <summary>Draws paper fibres and a few stains over a tag.</summary>
    internal void Grain(Box box, Color paper, float cut, bool hanging)
    {
        // Limited, because the fibres would be too fine to see in large windows, and would only fill the atlases.
        float scale = Math.Min(density, 1.25f);
        int width = (int)MathF.Ceiling(box.Width * scale), height = (int)MathF.Ceiling(box.Height * scale);
        var key = new AtlasRegionKey(AtlasRegionKind.Grain, width, height, hanging ? -cut : cut, scale);
        if (!DynamicAtlases.Current.TryGet(key, out var region))
            region = PaintGrain(key, width, height, paper, cut, hanging, scale);
        Quad(region.Atlas, new(Snap(box.X), Snap(box.Y)), new(Snap(box.Right), Snap(box.Bottom)),
            ToTexture(region.X, region.Y), ToTexture(region.X + width, region.Y + height), uint.MaxValue);
    }

    static AtlasRegion PaintGrain(AtlasRegionKey key, int width, int height, Color paper, float cut, bool hanging, float scale) =>
        DynamicAtlases.Current.Paint(key, width, height, 0, 0, canvas =>
        {
            canvas.Scale(scale);
            var box = SKRect.Create(width / scale, height / scale);
            using var shape = TagPath(box, cut, hanging);
            canvas.ClipPath(shape, SKClipOperation.Intersect, true);
            PaperGrain.Draw(canvas, box, scale);
            using var edge = White(3);
            edge.Color = ToSkia(Color.Lerp(paper, Palette.PrintSoft, 0.5f).WithAlpha(0.55f));
            edge.MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 2.5f);
            canvas.DrawPath(shape, edge);
        });

    /// <summary>Draws worn print, rotated counterclockwise around the centre of the box by some degrees.</summary>
    internal void Stamp(string text, Box box, FontSettings font, Color colour, float tilt, bool isFramed)
    {
        layout.SetText(text, font);
        float size = font.Size;
        int halfWidth = (int)MathF.Ceiling((new Vector2(box.Width, box.Height).Length() / 2 + size * 0.2f) * density);
        int halfHeight = (int)MathF.Ceiling((box.Height / 2 + box.Width / 2 * MathF.Sin(MathF.Abs(tilt) * Angles.ToRadians) + size * 0.2f) * density);
        var key = new AtlasRegionKey(AtlasRegionKind.Stamp, size * density, tilt, isFramed ? 1 : 0, box.Width, text);
        if (!DynamicAtlases.Current.TryGet(key, out var region))
        {
            var centredBox = new SKRect(-box.Width / 2, -box.Height / 2, box.Width / 2, box.Height / 2);
            region = PaintStamp(key, layout, halfWidth, halfHeight, density, centredBox, tilt, isFramed);
        }
        DrawRegion(region, new Vector2(MathF.Round(box.Center.X * density), MathF.Round(box.Center.Y * density)), Pack(colour));
    }

    static AtlasRegion PaintStamp(AtlasRegionKey key, TextLayout text, int halfWidth, int halfHeight, float density, SKRect box, float tilt, bool isFramed) =>
        DynamicAtlases.Current.Paint(key, 2 * halfWidth, 2 * halfHeight, -halfWidth, -halfHeight, canvas =>
        {
            float size = text.Font.Size;
            canvas.Translate(halfWidth, halfHeight);
            canvas.Scale(density);
            canvas.RotateDegrees(-tilt);
            canvas.SaveLayer();
            using var fill = White();
            float x = -text.Size.X / 2;
            for (int i = 0; i < text.Text.Count; i++)
            {
                var glyph = text.Text[i];
                if (glyph.Kind == GlyphKind.Ink)
                {
                    using var builder = new SKTextBlobBuilder();
                    var origin = new SKPoint(x + glyph.OffsetX * size, size * (FontSettings.CapHeight / 2 - glyph.OffsetY));
                    builder.AddRun([glyph.Id], glyph.Typeface.GetFont(size), origin);
                    using var blob = builder.Build();
                    canvas.DrawText(blob, 0, 0, fill);
                }
                x += (glyph.Advance + text.LetterSpacing) * size;
            }
            if (isFramed)
            {
                using var line = White(size * 0.085f);
                line.StrokeJoin = SKStrokeJoin.Miter;
                canvas.DrawRect(box, line);
            }
            // Erases the print where the noise is strongest: where its alpha exceeds 0.63.
            using var wear = new SKPaint
            {
                BlendMode = SKBlendMode.DstOut,
                Shader = SKShader.CreatePerlinNoiseFractalNoise(0.11f, 0.16f, 4, 3),
                ColorFilter = SKColorFilter.CreateColorMatrix([0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 8, 0, 0, 0, -5.05f]),
            };
            box.Inflate(size, size);
            canvas.DrawRect(box, wear);
            canvas.Restore();
        });

    static SKColor ToSkia(Color colour) => new((byte)(colour.R * 255), (byte)(colour.G * 255), (byte)(colour.B * 255), (byte)(colour.A * 255));
}
