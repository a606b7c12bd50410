using System.Numerics;
using SkiaSharp;

namespace Morvane.Engine;

/// <summary>
/// Draws a widget. Coordinates are in units from the widget's top left corner, with y down. Edges are snapped to whole
/// pixels. The result is cached until the widget changes.
/// </summary>
public sealed partial class Brush
{
    static readonly PerRun<Brush> current = new(() => new Brush());

    WidgetMesh mesh = null!;
    float density;

    /// <summary>The whole widget.</summary>
    public Box Area { get; private set; }

    /// <param name="density">Pixels per unit.</param>
    internal static void Paint(Widget widget, WidgetMesh mesh, float density)
    {
        var brush = current.Value;
        var size = widget.Size;
        var fraction = widget.Pivot.ToFraction();
        (brush.mesh, brush.density, brush.Area) = (mesh, density, new Box(0, 0, size.X, size.Y));
        // Measured in the painted size, which is a whole number of pixels, so that no edge is off by one.
        mesh.Pivot = new Vector2(fraction.X * brush.Snap(size.X), (1 - fraction.Y) * brush.Snap(size.Y));
        mesh.Clear();
        try
        {
            widget.Paint(brush);
        }
        catch (Exception error)
        {
            Log.Error(widget, error);
        }
    }

    float Snap(float units) => MathF.Round(units * density);

    /// <summary>Adds a quad, given by two opposite corners in pixels. Texture coordinates are fractions of the image.</summary>
    void Quad(object texture, Vector2 from, Vector2 to, Vector2 textureFrom, Vector2 textureTo, uint colour, float grey = 0)
    {
        var corners = mesh.Add(texture);
        SetCorner(ref corners[0], from, textureFrom, colour, grey);
        SetCorner(ref corners[1], new(to.X, from.Y), new(textureTo.X, textureFrom.Y), colour, grey);
        SetCorner(ref corners[2], to, textureTo, colour, grey);
        SetCorner(ref corners[3], new(from.X, to.Y), new(textureFrom.X, textureTo.Y), colour, grey);
    }

    void SetCorner(ref WidgetVertex corner, Vector2 position, Vector2 uv, uint colour, float grey = 0)
    {
        corner.Position = new Vector2(position.X - mesh.Pivot.X, mesh.Pivot.Y - position.Y) / density;
        corner.TextureCoordinates = uv;
        corner.Colour = colour;
        corner.Grey = grey;
    }

    /// <summary>Draws a cached image in its own size, placed around a point.</summary>
    void DrawRegion(in AtlasRegion region, Vector2 at, uint colour)
    {
        var from = at + new Vector2(region.Left, region.Top);
        Quad(region.Atlas, from, from + new Vector2(region.Width, region.Height), ToTexture(region.X, region.Y),
            ToTexture(region.X + region.Width, region.Y + region.Height), colour);
    }

    /// <summary>
    /// Draws a cached image as a nine-slice: the margins keep their size, and the centre stretches over the rest of the box.
    /// </summary>
    void StretchRegion(in AtlasRegion region, Vector2 from, Vector2 to, Vector4 margins, uint colour, bool mirrored = false)
    {
        Span<float> x = [from.X, from.X + margins.X, to.X - margins.Z, to.X];
        Span<float> y = [from.Y, from.Y + margins.Y, to.Y - margins.W, to.Y];
        Span<float> u = [region.X, region.X + margins.X, region.X + region.Width - margins.Z, region.X + region.Width];
        Span<float> v = [region.Y, region.Y + margins.Y, region.Y + region.Height - margins.W, region.Y + region.Height];
        if (mirrored)
            u.Reverse();
        FitMargins(x);
        FitMargins(y);
        for (int row = 0; row < 3; row++)
            for (int column = 0; column < 3; column++)
                if (x[column + 1] > x[column] && y[row + 1] > y[row])
                    Quad(region.Atlas, new(x[column], y[row]), new(x[column + 1], y[row + 1]),
                        ToTexture(u[column], v[row]), ToTexture(u[column + 1], v[row + 1]), colour);
    }

    /// <summary>If the box is smaller than both margins together, shrinks them in proportion.</summary>
    static void FitMargins(Span<float> edges)
    {
        if (edges[1] > edges[2])
            edges[1] = edges[2] = edges[0] + (edges[3] - edges[0]) * (edges[1] - edges[0]) / (edges[1] - edges[0] + edges[3] - edges[2]);
    }

    static Vector2 ToTexture(float x, float y) => new(x / DynamicAtlas.Side, y / DynamicAtlas.Side);

    /// <summary>Converts a colour for the GPU: RGBA with 8 bits per channel, premultiplied.</summary>
    static uint Pack(Color colour)
    {
        static uint Byte(float fraction) => (uint)(Math.Clamp(fraction, 0, 1) * 255 + 0.5f);
        return Byte(colour.R * colour.A) | Byte(colour.G * colour.A) << 8 | Byte(colour.B * colour.A) << 16 | Byte(colour.A) << 24;
    }

    static SKPaint White(float strokeWidth = 0) => new()
    {
        Color = SKColors.White, IsAntialias = true, StrokeWidth = strokeWidth, StrokeCap = SKStrokeCap.Round,
        StrokeJoin = SKStrokeJoin.Round, Style = strokeWidth > 0 ? SKPaintStyle.Stroke : SKPaintStyle.Fill,
    };
}
