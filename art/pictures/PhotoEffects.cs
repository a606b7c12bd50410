using SkiaSharp;

namespace Morvane.Pictures;

/// <summary>Post-processing of photographs.</summary>
static class PhotoEffects
{
    /// <summary>
    /// Scales a portrait down, sharpens it, and makes its colours a little stronger. A body
    /// that is cut off by the edge fades out there.
    /// </summary>
    public static SKBitmap Portrait(SKBitmap drawing, int size)
    {
        var small = Sharpen(Sharpen(Shrink(drawing, size, size), size / 28f, 0.22f), 1, 0.30f);
        for (int y = 0; y < size; y++)
            for (int x = 0; x < size; x++)
            {
                var colour = small.GetPixel(x, y);
                float grey = (colour.Red + colour.Green + colour.Blue) / 3f;
                byte Saturate(byte value) => (byte)Math.Clamp(grey + (value - grey) * 1.08f, 0, 255);
                small.SetPixel(x, y, new SKColor(Saturate(colour.Red), Saturate(colour.Green), Saturate(colour.Blue), colour.Alpha));
            }
        FadeEdges(small);
        return small;
    }

    /// <summary>
    /// Fades out what touches the left, right or bottom edge of a square image, so that it does not look cut off.
    /// </summary>
    public static void FadeEdges(SKBitmap bitmap)
    {
        int size = bitmap.Width;
        bool left = false, right = false, bottom = false;
        for (int i = 0; i < size; i++)
        {
            left |= bitmap.GetPixel(0, i).Alpha > 0;
            right |= bitmap.GetPixel(size - 1, i).Alpha > 0;
            bottom |= bitmap.GetPixel(i, size - 1).Alpha > 0;
        }
        for (int y = 0; y < size; y++)
            for (int x = 0; x < size; x++)
            {
                float from = (x + 0.5f) / size, to = 1 - from, up = 1 - (y + 0.5f) / size;
                float alpha = (left ? SmoothStep(from / 0.07f) : 1) * (right ? SmoothStep(to / 0.07f) : 1) * (bottom ? SmoothStep(up / 0.17f) : 1);
                var colour = bitmap.GetPixel(x, y);
                bitmap.SetPixel(x, y, colour.WithAlpha((byte)(colour.Alpha * alpha)));
            }
    }

    public static SKBitmap Shrink(SKBitmap bitmap, int width, int height) =>
        bitmap.Resize(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul),
            new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));

    /// <summary>Sharpens an image by adding a fraction of its difference to a blurred copy.</summary>
    public static SKBitmap Sharpen(SKBitmap bitmap, float radius, float amount)
    {
        using var blurred = Blur(bitmap, radius);
        var result = bitmap.Copy();
        for (int y = 0; y < bitmap.Height; y++)
            for (int x = 0; x < bitmap.Width; x++)
            {
                var (sharp, soft) = (bitmap.GetPixel(x, y), blurred.GetPixel(x, y));
                byte SharpenChannel(byte value, byte blurredValue) => (byte)Math.Clamp(value + (value - blurredValue) * amount, 0, 255);
                if (sharp.Alpha > 0)
                    result.SetPixel(x, y, new SKColor(
                        SharpenChannel(sharp.Red, soft.Red), SharpenChannel(sharp.Green, soft.Green), SharpenChannel(sharp.Blue, soft.Blue), sharp.Alpha));
            }
        return result;
    }

    public static SKBitmap Blur(SKBitmap bitmap, float radius)
    {
        var result = new SKBitmap(bitmap.Info);
        using var canvas = new SKCanvas(result);
        using var filter = SKImageFilter.CreateBlur(radius, radius, SKShaderTileMode.Clamp);
        using var soft = new SKPaint { ImageFilter = filter, BlendMode = SKBlendMode.Src };
        canvas.DrawBitmap(bitmap, 0, 0, new SKSamplingOptions(SKFilterMode.Nearest), soft);
        return result;
    }

    /// <summary>Adds a halo around bright, saturated pixels, such as the neon tubes of a gun skin.</summary>
    public static SKBitmap AddHalo(SKBitmap bitmap)
    {
        using var lit = new SKBitmap(bitmap.Info);
        for (int y = 0; y < bitmap.Height; y++)
            for (int x = 0; x < bitmap.Width; x++)
            {
                var colour = bitmap.GetPixel(x, y);
                float bright = Math.Max(colour.Red, Math.Max(colour.Green, colour.Blue)) / 255f;
                float dull = Math.Min(colour.Red, Math.Min(colour.Green, colour.Blue)) / 255f;
                float fraction = Math.Clamp((bright - 0.62f) * 3, 0, 1) * Math.Clamp((bright - dull) * 2.2f - 0.35f, 0, 1) * colour.Alpha / 255f;
                lit.SetPixel(x, y, colour.WithAlpha((byte)(fraction * 255)));
            }
        var result = new SKBitmap(bitmap.Info);
        using var canvas = new SKCanvas(result);
        canvas.Clear(SKColors.Transparent);
        foreach (var (radius, fraction) in ((float, float)[])[(7, 0.75f), (2.2f, 0.55f)])
        {
            using var light = Blur(lit, radius);
            using var faint = new SKPaint { Color = SKColors.White.WithAlpha((byte)(fraction * 255)), BlendMode = SKBlendMode.Plus };
            canvas.DrawBitmap(light, 0, 0, new SKSamplingOptions(SKFilterMode.Nearest), faint);
        }
        canvas.DrawBitmap(bitmap, 0, 0, new SKSamplingOptions(SKFilterMode.Nearest));
        return result;
    }

    static float SmoothStep(float fraction) => Math.Clamp(fraction, 0, 1) is var s ? s * s * (3 - 2 * s) : 0;
}
