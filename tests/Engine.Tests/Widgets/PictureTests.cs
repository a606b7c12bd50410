using SkiaSharp;
using Xunit;

namespace Morvane.Engine.Tests.Widgets;

public class PictureTests : Fresh
{
    [Fact]
    public void A_prepared_picture_that_shows_before_its_turn_is_read_once()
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
    public void A_picture_with_too_many_pixels_is_refused_before_it_is_read(int width, int height, bool isRefused)
    {
        using var bitmap = new SKBitmap(width, height);
        using var content = bitmap.Encode(SKEncodedImageFormat.Png, 100);
        var error = Record.Exception(() => Engine.Picture.FromBytes(content.ToArray()));
        Assert.Equal(isRefused, error is InvalidDataException);
    }
}
