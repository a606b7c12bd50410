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
}
