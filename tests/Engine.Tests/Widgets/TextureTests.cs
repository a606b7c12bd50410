using SkiaSharp;
using Xunit;

namespace Morvane.Engine.Tests.Widgets;

public class TextureTests : EngineTest
{
    [Fact]
    public void A_preloaded_image_that_is_drawn_early_is_read_only_once()
    {
        Preload.AddPainter();
        var texture = Resources.Texture("Pictures/grounds/GachaBanner1")!;
        texture.Prepare();
        foreach (var pixels in texture.ConsumeMipLevels())
            pixels.Dispose();
        Assert.Empty(Engine.Texture.Prepared);
    }

    [Theory]
    [InlineData(4096, 1, false)]
    [InlineData(1, 4097, true)]
    public void An_image_with_too_many_pixels_is_rejected_before_it_is_decoded(int width, int height, bool isRejected)
    {
        using var bitmap = new SKBitmap(width, height);
        using var content = bitmap.Encode(SKEncodedImageFormat.Png, 100);
        var error = Record.Exception(() => Engine.Texture.FromBytes(content.ToArray()));
        Assert.Equal(isRejected, error is InvalidDataException);
    }
}
