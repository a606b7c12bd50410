using System.Buffers.Binary;
using System.Runtime.CompilerServices;

namespace Morvane.Engine.Desktop.Painting;

/// <summary>
/// A mip level in the block compression of graphics cards: for each 4 × 4 pixels two colours, and the position of each pixel
/// between them. It takes an eighth of the memory, or a quarter with an alpha channel, which has two values of its own.
/// </summary>
/// <remarks>
/// The methods are fully optimised from the start, because most images are packed during the first loading,
/// before the runtime would recompile them.
/// </remarks>
readonly record struct CompressedMipLevel(int Width, int Height, byte[] Blocks)
{
    const int Side = 4, Pixels = Side * Side;

    /// <param name="isNormalMap">
    /// Whether this is a normal map. Red and green are slopes, in which any step would be visible, so red is moved to the
    /// alpha channel, the most precise one. The sampler moves it back.
    /// </param>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public static CompressedMipLevel Of(DecodedPicture.Level level, bool hasAlpha, bool isNormalMap)
    {
        int across = (level.Width + Side - 1) / Side, down = (level.Height + Side - 1) / Side;
        int size = hasAlpha || isNormalMap ? 16 : 8;
        byte[] blocks = new byte[across * down * size];
        Span<uint> pixels = stackalloc uint[Pixels];
        for (int row = 0, at = 0; row < down; row++)
            for (int column = 0; column < across; column++, at += size)
            {
                ReadBlock(level, column * Side, row * Side, pixels);
                if (isNormalMap)
                    foreach (ref uint pixel in pixels)
                        pixel = (pixel & 0x00FFFF00) | pixel << 24;
                var block = blocks.AsSpan(at, size);
                if (size == 16)
                    PackAlpha(pixels, block);
                PackColour(pixels, block[^8..]);
            }
        return new CompressedMipLevel(level.Width, level.Height, blocks);
    }

    /// <summary>Reads the pixels of a block. Beyond the edge of the image, its last pixels are repeated.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    static void ReadBlock(DecodedPicture.Level level, int left, int top, Span<uint> pixels)
    {
        for (int row = 0; row < Side; row++)
        {
            int from = Math.Min(top + row, level.Height - 1) * level.Width;
            for (int column = 0; column < Side; column++)
                pixels[row * Side + column] = level.Pixels[from + Math.Min(left + column, level.Width - 1)];
        }
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    static void PackColour(ReadOnlySpan<uint> pixels, Span<byte> block)
    {
        int red = 0, green = 0, blue = 0, leastRed = 255, leastGreen = 255, leastBlue = 255, mostRed = 0, mostGreen = 0, mostBlue = 0;
        foreach (uint pixel in pixels)
        {
            int r = (byte)pixel, g = (byte)(pixel >> 8), b = (byte)(pixel >> 16);
            (red, green, blue) = (red + r, green + g, blue + b);
            (leastRed, leastGreen, leastBlue) = (Math.Min(leastRed, r), Math.Min(leastGreen, g), Math.Min(leastBlue, b));
            (mostRed, mostGreen, mostBlue) = (Math.Max(mostRed, r), Math.Max(mostGreen, g), Math.Max(mostBlue, b));
        }
        // The two colours are opposite corners of the bounding box of all colours. Whether red and blue rise
        // or fall with green decides which corners.
        int redWithGreen = 0, blueWithGreen = 0, redWithBlue = 0;
        foreach (uint pixel in pixels)
        {
            int r = (byte)pixel * Pixels - red, g = (byte)(pixel >> 8) * Pixels - green, b = (byte)(pixel >> 16) * Pixels - blue;
            redWithGreen += r * g >> 8;
            blueWithGreen += b * g >> 8;
            redWithBlue += r * b >> 8;
        }
        if (redWithGreen < 0)
            (leastRed, mostRed) = (mostRed, leastRed);
        if (mostGreen == leastGreen ? redWithBlue < 0 : blueWithGreen < 0)
            (leastBlue, mostBlue) = (mostBlue, leastBlue);
        // Moves both colours inwards a little, because more pixels are there than at the corners.
        Inset(ref leastRed, ref mostRed);
        Inset(ref leastGreen, ref mostGreen);
        Inset(ref leastBlue, ref mostBlue);
        int first = Short(mostRed, mostGreen, mostBlue), second = Short(leastRed, leastGreen, leastBlue);
        if (first < second)
            (first, second) = (second, first);       // the other order would select another block format
        BinaryPrimitives.WriteUInt16LittleEndian(block, (ushort)first);
        BinaryPrimitives.WriteUInt16LittleEndian(block[2..], (ushort)second);
        BinaryPrimitives.WriteUInt32LittleEndian(block[4..], first == second ? 0 : Places(pixels, first, second));
    }

    static void Inset(ref int least, ref int most)
    {
        int step = (most - least) / 16;
        (least, most) = (least + step, most - step);
    }

    /// <summary>Returns two bits per pixel: its position between the second colour and the first.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    static uint Places(ReadOnlySpan<uint> pixels, int first, int second)
    {
        var (r1, g1, b1) = Long(first);
        var (r2, g2, b2) = Long(second);
        int red = r1 - r2, green = g1 - g2, blue = b1 - b2, length = red * red + green * green + blue * blue;
        uint places = 0;
        for (int i = 0; i < Pixels; i++)
        {
            uint pixel = pixels[i];
            int along = ((byte)pixel - r2) * red + ((byte)(pixel >> 8) - g2) * green + ((byte)(pixel >> 16) - b2) * blue;
            uint place = along * 6 < length ? 1u : along * 2 < length ? 3u : along * 6 < length * 5 ? 2u : 0u;
            places |= place << i * 2;
        }
        return places;
    }

    /// <summary>Writes alpha with three bits per pixel, between the minimum and the maximum of the block.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    static void PackAlpha(ReadOnlySpan<uint> pixels, Span<byte> block)
    {
        int least = 255, most = 0;
        foreach (uint pixel in pixels)
            (least, most) = (Math.Min(least, (int)(pixel >> 24)), Math.Max(most, (int)(pixel >> 24)));
        ulong places = 0;
        if (most > least)
            for (int i = 0; i < Pixels; i++)
            {
                int step = (((int)(pixels[i] >> 24) - least) * 14 + most - least) / ((most - least) * 2);     // 0 to 7, rounded
                places |= (ulong)(step == 7 ? 0 : step == 0 ? 1 : 8 - step) << i * 3;
            }
        BinaryPrimitives.WriteUInt64LittleEndian(block, (ulong)(uint)most | (ulong)(uint)least << 8 | places << 16);
    }

    /// <summary>Five bits of red, six of green, five of blue.</summary>
    static int Short(int red, int green, int blue) => (red * 31 + 127) / 255 << 11 | (green * 63 + 127) / 255 << 5 | (blue * 31 + 127) / 255;

    static (int, int, int) Long(int colour)
    {
        int red = colour >> 11, green = colour >> 5 & 63, blue = colour & 31;
        return (red << 3 | red >> 2, green << 2 | green >> 4, blue << 3 | blue >> 2);
    }
}
