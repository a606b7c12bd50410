using SkiaSharp;

namespace Morvane.Pictures;

/// <summary>Buttons to stretch, grounds of offers, ribbons and other parts of panels.</summary>
static class Frames
{
    public static void AddTo(Album album)
    {
        void Button(string name, SKColor colour, bool isPaper, bool isLive = true) =>
            album.Add(name, "frames", 120, 44, painter => painter.Button(SKRect.Create(120, 44), colour, isPaper, isLive));  // stretch: left 30, right 8
        Button("btn_green", Ink.HiVis, true);     // yes, claim
        Button("btn_blue", Ink.Bone, true);       // on
        Button("btn_black", Ink.Steel, false);    // off, or not yet
        Button("btn_gray", Ink.Slate, false, isLive: false);

        string[] grounds = ["tier1", "tier2", "tier3", "tier4", "gold", "cash"];
        foreach (var (name, colour) in grounds.Zip([.. Ink.Tier, Ink.Gold, Ink.Cash]))
        {
            album.Add($"bg1_{name}", "offers", 300, 400, painter => Offer(painter, 300, colour), 1.5f);  // offer, narrow
            album.Add($"bg2_{name}", "offers", 600, 400, painter => Offer(painter, 600, colour), 1.5f);  // offer, wide
        }
        foreach (var (name, colour) in new[] { ("BandrollRed", Ink.Blood), ("BandrollGold", Ink.Gold), ("BandrollPaper", Ink.Bone) })
            album.Add(name, "frames", 150, 38, painter => painter.Tag(SKRect.Create(4, 3, 142, 27), colour, 8));  // label of an offer; text box 32 3 108 27
        album.Add("HighlightText", "frames", 64, 20, painter => Rectangle(painter, SKRect.Create(64, 20), Ink.HiVis.Fade(.9f)));  // bar behind a word
        album.Add("HighlightItem", "frames", 128, 128, painter => Glow(painter, SKRect.Create(128, 128), Ink.Bone), tint: "Bone");  // light behind a prize
        album.Add("OldPriceLine", "frames", 64, 6, painter => Rectangle(painter, SKRect.Create(0, 1, 64, 3), Ink.Blood));  // through the old price
        album.Add("ScannerLine", "frames", 64, 300, painter =>
        {
            using var light = SKShader.CreateLinearGradient(new SKPoint(0, 0), new SKPoint(60, 0), [Ink.HiVis.Fade(0), Ink.HiVis.Fade(.34f)], SKShaderTileMode.Clamp);
            using var sweep = new SKPaint { Shader = light };
            painter.Canvas.DrawRect(0, 0, 60, 300, sweep);
            Rectangle(painter, SKRect.Create(60, 0, 2, 300), Ink.HiVis);
        });
        album.Add("ChatBubble", "frames", 120, 72, painter =>
        {
            using var builder = new SKPathBuilder();
            builder.AddPoly([new(12, 2), new(118, 2), new(118, 54), new(40, 54), new(26, 70), new(26, 54), new(12, 54), new(2, 44), new(2, 12)], true);
            using var shape = builder.Detach();
            using var fill = Draw.Fill(Ink.Bone);
            using var edge = Draw.Line(Ink.Void.Fade(.85f), 2);
            painter.Canvas.DrawPath(shape, edge);
            painter.Canvas.DrawPath(shape, fill);
        });  // stretch: left 44, right 10, top 14, bottom 22
        album.Add("Badge", "frames", 26, 26, painter =>
        {
            var pill = SKRect.Create(4, 4, 18, 18);
            using var rim = Draw.Fill(Ink.Void);
            using var fill = Draw.Fill(Ink.Blood);
            painter.Canvas.DrawRoundRect(SKRect.Inflate(pill, 2, 2), 11, 11, rim);
            painter.Canvas.DrawRoundRect(pill, 9, 9, fill);
        });  // news
    }

    static void Rectangle(Painter painter, SKRect box, SKColor colour)
    {
        using var fill = Draw.Fill(colour);
        painter.Canvas.DrawRect(box, fill);
    }

    static void Glow(Painter painter, SKRect box, SKColor colour)
    {
        using var paint = Draw.Light(box.MidX, box.MidY, box.Width / 2, (colour.Fade(.55f), 0), (colour.Fade(.16f), .5f), (colour.Fade(0), 1));
        paint.IsDither = false;
        painter.Canvas.DrawRect(box, paint);
    }

    /// <summary>A dark slab with light in the colour of the tier behind the prize, and its foot line.</summary>
    static void Offer(Painter painter, float width, SKColor tier)
    {
        var box = SKRect.Create(2, 2, width - 4, 396);
        var canvas = painter.Canvas;
        using var shape = Painter.TagPath(box, 20);
        using var ground = Draw.Fill(Ink.Slab);
        canvas.DrawPath(shape, ground);
        canvas.Save();
        canvas.ClipPath(shape, SKClipOperation.Intersect, true);
        using var light = Draw.Light(width / 2, 170, 210, (tier.Fade(.42f), 0), (tier.Fade(.10f), .55f), (tier.Fade(0), 1));
        canvas.DrawRect(box, light);
        Rectangle(painter, SKRect.Create(2, 318, width - 4, 80), Ink.Void.Fade(.5f));
        Rectangle(painter, SKRect.Create(22, 2, width, 1), Ink.Bone.Fade(.25f));
        Rectangle(painter, SKRect.Create(0, 394, width, 4), tier);
        canvas.Restore();
    }
}
