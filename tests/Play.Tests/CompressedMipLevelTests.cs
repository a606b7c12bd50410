using Morvane.Engine.Desktop.Painting;
using Xunit;

namespace Morvane.Play.Tests;

/// <summary>Machines without a GPU never use compressed textures, so the test decompresses them as a GPU does.</summary>
public class CompressedMipLevelTests
{
    /// <summary>Returns red, green, blue and alpha of one pixel.</summary>
    static int[] DecodePixel(CompressedMipLevel level, bool hasAlpha, int x, int y)
    {
        int size = hasAlpha ? 16 : 8, blocksPerRow = (level.Width + 3) / 4, pixelIndex = y % 4 * 4 + x % 4;
        var block = level.Blocks.AsSpan((y / 4 * blocksPerRow + x / 4) * size, size);
        int alpha = 255;
        if (hasAlpha)
        {
            int alphaIndex = (int)(BitConverter.ToUInt64(block) >> 16 + pixelIndex * 3) & 7;
            alpha = alphaIndex < 2 ? block[alphaIndex] : ((8 - alphaIndex) * block[0] + (alphaIndex - 1) * block[1]) / 7;
            Assert.True(block[0] >= block[1]);
            block = block[8..];
        }
        int first = BitConverter.ToUInt16(block), second = BitConverter.ToUInt16(block[2..]);
        Assert.True(first >= second);
        int weight = (BitConverter.ToInt32(block[4..]) >> pixelIndex * 2 & 3) switch { 0 => 3, 1 => 0, 2 => 2, _ => 1 };
        int Mix(int shift, int maximum) => ((first >> shift & maximum) * weight + (second >> shift & maximum) * (3 - weight)) * 255 / (maximum * 3);
        return [Mix(11, 31), Mix(5, 63), Mix(0, 31), alpha];
    }

    static uint PackPixel(int red, int green, int blue, int alpha) => (uint)(red | green << 8 | blue << 16 | alpha << 24);

    [Theory]
    [InlineData(false, false)]
    [InlineData(true, false)]
    [InlineData(true, true)]
    public void A_compressed_image_is_nearly_unchanged(bool hasAlpha, bool isNormalMap)
    {
        const int Width = 30, Height = 5;           // its last blocks are not full
        var pixels = new uint[Width * Height];
        for (int i = 0; i < pixels.Length; i++)
            pixels[i] = PackPixel(i % Width * 8, 250 - i % Width * 8, 100, hasAlpha && !isNormalMap ? 255 - i % Width * 7 : 255);
        var compressed = CompressedMipLevel.Compress(new DecodedImage.Level(Width, Height, pixels), hasAlpha, isNormalMap);
        for (int i = 0; i < pixels.Length; i++)
        {
            int[] decoded = DecodePixel(compressed, hasAlpha, i % Width, i / Width);
            if (isNormalMap)
                decoded = [decoded[3], decoded[1], decoded[2], 255];
            for (int channel = 0; channel < 4; channel++)
                Assert.InRange(decoded[channel] - (int)(pixels[i] >> channel * 8 & 255), -9, 9);
        }
    }
}
