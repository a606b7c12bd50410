using System.Buffers.Binary;
using System.Runtime.CompilerServices;

namespace Morvane.Engine.Desktop.Painting;

/// <summary>
/// A mip level in the block compression of graphics cards, S3TC: for each 4 × 4 pixels two colours, and the position of each
/// pixel between them (BC1, also called DXT1). It takes an eighth of the memory. With an alpha channel, which is stored in the
/// same way, it takes a quarter (BC3 or DXT5).
/// </summary>
/// <remarks>
/// The methods are fully optimised from the start, because most images are compressed during the first loading,
/// before the runtime would recompile them.
/// </remarks>
readonly record struct CompressedMipLevel(int Width, int Height, byte[] Blocks)
{
    const int BlockSide = 4, PixelsPerBlock = BlockSide * BlockSide;

    /// <param name="isNormalMap">
    /// Whether this is a normal map. Red and green are slopes, in which any step would be visible, so red is moved to the
    /// alpha channel, the most precise one. The sampler moves it back.
    /// </param>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public static CompressedMipLevel Compress(DecodedImage.Level level, bool hasAlpha, bool isNormalMap)
    {
        int blocksWide = (level.Width + BlockSide - 1) / BlockSide, blocksHigh = (level.Height + BlockSide - 1) / BlockSide;
        int size = hasAlpha || isNormalMap ? 16 : 8;
        byte[] blocks = new byte[blocksWide * blocksHigh * size];
        Span<uint> pixels = stackalloc uint[PixelsPerBlock];
        for (int row = 0, offset = 0; row < blocksHigh; row++)
            for (int column = 0; column < blocksWide; column++, offset += size)
            {
                ReadBlock(level, column * BlockSide, row * BlockSide, pixels);
                if (isNormalMap)
                    foreach (ref uint pixel in pixels)
                        pixel = (pixel & 0x00FFFF00) | pixel << 24;
                var block = blocks.AsSpan(offset, size);
                if (size == 16)
                    CompressAlpha(pixels, block);
                CompressColour(pixels, block[^8..]);
            }
        return new CompressedMipLevel(level.Width, level.Height, blocks);
    }

    /// <summary>Reads the pixels of a block. Beyond the edge of the image, its last pixels are repeated.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    static void ReadBlock(DecodedImage.Level level, int left, int top, Span<uint> pixels)
    {
        for (int row = 0; row < BlockSide; row++)
        {
            int rowStart = Math.Min(top + row, level.Height - 1) * level.Width;
            for (int column = 0; column < BlockSide; column++)
                pixels[row * BlockSide + column] = level.Pixels[rowStart + Math.Min(left + column, level.Width - 1)];
        }
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    static void CompressColour(ReadOnlySpan<uint> pixels, Span<byte> block)
    {
        int red = 0, green = 0, blue = 0, minRed = 255, minGreen = 255, minBlue = 255, maxRed = 0, maxGreen = 0, maxBlue = 0;
        foreach (uint pixel in pixels)
        {
            int r = (byte)pixel, g = (byte)(pixel >> 8), b = (byte)(pixel >> 16);
            (red, green, blue) = (red + r, green + g, blue + b);
            (minRed, minGreen, minBlue) = (Math.Min(minRed, r), Math.Min(minGreen, g), Math.Min(minBlue, b));
            (maxRed, maxGreen, maxBlue) = (Math.Max(maxRed, r), Math.Max(maxGreen, g), Math.Max(maxBlue, b));
        }
        // The two colours are opposite corners of the bounding box of all colours. Whether red and blue rise
        // or fall with green decides which corners.
        int redGreenCovariance = 0, blueGreenCovariance = 0, redBlueCovariance = 0;
        foreach (uint pixel in pixels)
        {
            int r = (byte)pixel * PixelsPerBlock - red, g = (byte)(pixel >> 8) * PixelsPerBlock - green, b = (byte)(pixel >> 16) * PixelsPerBlock - blue;
            redGreenCovariance += r * g >> 8;
            blueGreenCovariance += b * g >> 8;
            redBlueCovariance += r * b >> 8;
        }
        if (redGreenCovariance < 0)
            (minRed, maxRed) = (maxRed, minRed);
        if (maxGreen == minGreen ? redBlueCovariance < 0 : blueGreenCovariance < 0)
            (minBlue, maxBlue) = (maxBlue, minBlue);
        // Moves both colours inwards a little, because more pixels are there than at the corners.
        Inset(ref minRed, ref maxRed);
        Inset(ref minGreen, ref maxGreen);
        Inset(ref minBlue, ref maxBlue);
        int first = ToRgb565(maxRed, maxGreen, maxBlue), second = ToRgb565(minRed, minGreen, minBlue);
        if (first < second)
            (first, second) = (second, first);       // the other order would select another block format
        BinaryPrimitives.WriteUInt16LittleEndian(block, (ushort)first);
        BinaryPrimitives.WriteUInt16LittleEndian(block[2..], (ushort)second);
        BinaryPrimitives.WriteUInt32LittleEndian(block[4..], first == second ? 0 : GetColourIndices(pixels, first, second));
    }

    static void Inset(ref int min, ref int max)
    {
        int step = (max - min) / 16;
        (min, max) = (min + step, max - step);
    }

    /// <summary>Returns two bits per pixel: its position between the second colour and the first.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    static uint GetColourIndices(ReadOnlySpan<uint> pixels, int first, int second)
    {
        var (r1, g1, b1) = FromRgb565(first);
        var (r2, g2, b2) = FromRgb565(second);
        int red = r1 - r2, green = g1 - g2, blue = b1 - b2, length = red * red + green * green + blue * blue;
        uint indices = 0;
        for (int i = 0; i < PixelsPerBlock; i++)
        {
            uint pixel = pixels[i];
            int projection = ((byte)pixel - r2) * red + ((byte)(pixel >> 8) - g2) * green + ((byte)(pixel >> 16) - b2) * blue;
            // The format numbers the first colour 0, the second 1, and those between them 2 (nearer to the first) and 3.
            uint index = projection * 6 < length ? 1u : projection * 2 < length ? 3u : projection * 6 < length * 5 ? 2u : 0u;
            indices |= index << i * 2;
        }
        return indices;
    }

    /// <summary>Writes alpha with three bits per pixel, between the minimum and the maximum of the block.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    static void CompressAlpha(ReadOnlySpan<uint> pixels, Span<byte> block)
    {
        int min = 255, max = 0;
        foreach (uint pixel in pixels)
            (min, max) = (Math.Min(min, (int)(pixel >> 24)), Math.Max(max, (int)(pixel >> 24)));
        ulong indices = 0;
        if (max > min)
            for (int i = 0; i < PixelsPerBlock; i++)
            {
                int step = (((int)(pixels[i] >> 24) - min) * 14 + max - min) / ((max - min) * 2);     // 0 to 7, rounded
                // The format numbers the maximum 0, the minimum 1, and the steps between them 2 to 7 from the top.
                indices |= (ulong)(step == 7 ? 0 : step == 0 ? 1 : 8 - step) << i * 3;
            }
        BinaryPrimitives.WriteUInt64LittleEndian(block, (ulong)(uint)max | (ulong)(uint)min << 8 | indices << 16);
    }

    /// <summary>Five bits of red, six of green, five of blue.</summary>
    static int ToRgb565(int red, int green, int blue) => (red * 31 + 127) / 255 << 11 | (green * 63 + 127) / 255 << 5 | (blue * 31 + 127) / 255;

    static (int, int, int) FromRgb565(int colour)
    {
        int red = colour >> 11, green = colour >> 5 & 63, blue = colour & 31;
        return (red << 3 | red >> 2, green << 2 | green >> 4, blue << 3 | blue >> 2);
    }
}
