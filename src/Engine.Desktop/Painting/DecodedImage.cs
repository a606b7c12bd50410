using SkiaSharp;

namespace Morvane.Engine.Desktop.Painting;

/// <summary>The decoded pixels of an image and its mipmaps. Can be created on any thread.</summary>
sealed class DecodedImage
{
    public readonly record struct Level(int Width, int Height, uint[] Pixels);

    /// <summary>The largest first.</summary>
    public List<Level> Levels { get; } = [];

    /// <summary>
    /// The levels in the compressed format of graphics cards, after <see cref="Compress"/>. <see cref="Levels"/> is empty then.
    /// </summary>
    public List<CompressedMipLevel> CompressedLevels { get; } = [];

    /// <summary>
    /// Whether the compressed levels have an alpha channel: the image is partly transparent,
    /// or a normal map, which always needs one.
    /// </summary>
    public bool HasFourChannels { get; private set; }

    /// <summary>Whether the file ends too early, so that part of the image is missing.</summary>
    public bool IsTruncated { get; private set; }

    /// <param name="halvings">How often to halve the size. Stops when one side has 64 pixels or fewer.</param>
    public static DecodedImage Read(SKCodec codec, bool withMipmaps, int halvings)
    {
        // Keeps the values as they are in the file. The images of effects are already premultiplied, and any
        // conversion of alpha by Skia would corrupt them.
        var info = new SKImageInfo(codec.Info.Width, codec.Info.Height, SKColorType.Rgba8888, SKAlphaType.Unpremul);
        var pixels = GC.AllocateUninitializedArray<uint>(info.Width * info.Height);
        SKCodecResult result;
        unsafe
        {
            fixed (uint* first = pixels)
                result = codec.GetPixels(info, (nint)first);
        }
        if (result is not (SKCodecResult.Success or SKCodecResult.IncompleteInput))
            throw new InvalidDataException($"the picture is damaged ({result})");
        var image = new DecodedImage { IsTruncated = result == SKCodecResult.IncompleteInput };
        var level = new Level(info.Width, info.Height, pixels);
        for (; halvings > 0 && Math.Min(level.Width, level.Height) > 64; halvings--)
            level = Halve(level);
        image.Levels.Add(level);
        while (withMipmaps && level.Width * level.Height > 1)
            image.Levels.Add(level = Halve(level));
        return image;
    }

    /// <summary>Compresses all levels for the graphics card.</summary>
    public void Compress(bool isNormalMap)
    {
        HasFourChannels = isNormalMap || Levels[0].Pixels.AsSpan().ContainsAnyExceptInRange(0xFF000000, uint.MaxValue);
        foreach (var level in Levels)
            CompressedLevels.Add(CompressedMipLevel.Compress(level, HasFourChannels, isNormalMap));
        Levels.Clear();
    }

    static Level Halve(Level source)
    {
        int width = Math.Max(1, source.Width / 2), height = Math.Max(1, source.Height / 2);
        int right = source.Width > 1 ? 1 : 0, below = source.Height > 1 ? source.Width : 0;
        var pixels = GC.AllocateUninitializedArray<uint>(width * height);
        for (int row = 0; row < height; row++)
        {
            int offset = row * (source.Height > 1 ? 2 : 1) * source.Width;
            for (int column = 0; column < width; column++, offset += right + 1)
                pixels[row * width + column] = Average(
                    source.Pixels[offset], source.Pixels[offset + right],
                    source.Pixels[offset + below], source.Pixels[offset + below + right]);
        }
        return new Level(width, height, pixels);
    }

    /// <summary>
    /// Returns the rounded average of four pixels. Sums two of the four channels at a time,
    /// which leaves room for the carry between them.
    /// </summary>
    static uint Average(uint a, uint b, uint c, uint d)
    {
        const uint Even = 0x00FF00FF, Half = 0x00020002;
        uint low = (a & Even) + (b & Even) + (c & Even) + (d & Even) + Half;
        uint high = (a >> 8 & Even) + (b >> 8 & Even) + (c >> 8 & Even) + (d >> 8 & Even) + Half;
        return (low >> 2 & Even) | (high >> 2 & Even) << 8;
    }
}
