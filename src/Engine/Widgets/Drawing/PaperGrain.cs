using SkiaSharp;

namespace Morvane.Engine;

/// <summary>
/// Draws fibres and stains of paper. Noise is slow to compute, so the fibres are generated once and tiled, and
/// the stains are drawn small and enlarged.
/// </summary>
static class PaperGrain
{
    /// <summary>Pixels after which the fibres repeat.</summary>
    const int Side = 256;

    /// <summary>Units per pixel of the stains, which are soft enough for a low resolution.</summary>
    const int Coarseness = 4;

    static readonly SKImage fibres = MakeFibres();

    /// <summary>Generates the fibres if that has not happened yet.</summary>
    public static void Prepare() => _ = fibres;

    /// <param name="scale">Pixels per unit.</param>
    public static void Draw(SKCanvas canvas, SKRect area, float scale)
    {
        using var repeated = new SKPaint
        {
            Shader = fibres.ToShader(SKShaderTileMode.Repeat, SKShaderTileMode.Repeat, SKMatrix.CreateScale(1 / scale, 1 / scale)),
        };
        canvas.DrawRect(area, repeated);
        var (width, height) = ((int)area.Width / Coarseness + 2, (int)area.Height / Coarseness + 2);
        using var stains = Paint(width, height, 1f / Coarseness, SKShader.CreatePerlinNoiseFractalNoise(0.004f, 0.007f, 4, 7),
            Color.Parse("8A6D3C"), 3.4f, -1.7f, 0.17f);
        canvas.DrawImage(stains, SKRect.Create(width * Coarseness, height * Coarseness), new SKSamplingOptions(SKFilterMode.Linear));
    }

    static SKImage MakeFibres() => Paint(Side, Side, 1, SKShader.CreatePerlinNoiseFractalNoise(0.72f, 0.4f, 3, 7, new SKSizeI(Side, Side)),
        Palette.PrintSoft, 2.2f, -1.08f, 0.16f);

    static SKImage Paint(int width, int height, float scale, SKShader noise, Color colour, float gain, float offset, float alpha)
    {
        using var surface = SKSurface.Create(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul));
        using var paint = new SKPaint
        {
            Shader = noise,
            ColorFilter = SKColorFilter.CreateColorMatrix(
            [
                0, 0, 0, 0, colour.R,
                0, 0, 0, 0, colour.G,
                0, 0, 0, 0, colour.B,
                gain * alpha, 0, 0, 0, offset * alpha + 0.1f * alpha,
            ]),
        };
        surface.Canvas.Scale(scale);
        surface.Canvas.DrawPaint(paint);
        return surface.Snapshot();
    }
}
