using SkiaSharp;
using Xunit;

namespace Morvane.Engine.Tests.Widgets;

public class PictureTests : Fresh
{
    [Fact]
    public void A_preloaded_image_that_is_drawn_early_is_read_only_once()
    {
        Preload.AddPainter();
        var picture = Resources.Picture("Pictures/grounds/GachaBanner1")!;
        picture.Prepare();
        foreach (var pixels in picture.TakePixels())
            pixels.Dispose();
        Assert.Empty(Engine.Picture.Prepared);
    }

    [Theory]
    [InlineData(4096, 1, false)]
    [InlineData(1, 4097, true)]
    public void An_image_with_too_many_pixels_is_rejected_before_it_is_decoded(int width, int height, bool isRefused)
    {
        using var bitmap = new SKBitmap(width, height);
        using var content = bitmap.Encode(SKEncodedImageFormat.Png, 100);
        var error = Record.Exception(() => Engine.Picture.FromBytes(content.ToArray()));
        Assert.Equal(isRefused, error is InvalidDataException);
    }
}
