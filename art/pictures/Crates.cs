using SkiaSharp;

namespace Morvane.Pictures;

/// <summary>Gift boxes and trunks, closed and open, built from flat faces.</summary>
static class Crates
{
    readonly record struct Box(SKColor Body, SKColor Band, string Glyph, float Width, float Depth, float Height, bool Planks, SKColor Tag);

    static readonly SKColor Card = new(0xffa98558), Iron = new(0xff6d7f86), Plum = new(0xff54456e), Night = new(0xff2d363b);

    public static void AddTo(Album album)
    {
        var boxes = new (string Closed, string Open, Box Look)[]
        {
            ("LootBox_Nornal", "LootBox_Nornal_open", new Box(Card, Card.Darker(.4f), "gift", 10, 8, 6.4f, false, Ink.Tier[0])),
            ("LootBox_Rare", "LootBox_Rare_open", new Box(new SKColor(0xff4d7286), Ink.Steel, "skull", 10, 8, 6.8f, true, Ink.Tier[1])),
            ("LootBox_Epic", "LootBox_Epic_open", new Box(Plum, new SKColor(0xff2f2740), "skull", 10, 8, 7.2f, true, Ink.Tier[2])),
            ("LootBox_Legendary", "LootBox_Legendary_open", new Box(Night, Ink.Gold, "skull", 10.4f, 8, 7.6f, true, Ink.Tier[3])),
            ("halloween_silver_trunk", "halloween_silver_trunk_opened", new Box(Iron, new SKColor(0xff39464c), "lock", 12, 7, 6.4f, true, Ink.Bone)),
            ("halloween_gold_trunk", "halloween_gold_trunk_opened", new Box(Ink.Gold.Darker(.2f), new SKColor(0xff5c3f16), "lock", 12, 7, 6.4f, true, Ink.Gold)),
            ("GachaBox1", "GachaBox1_open", new Box(Card, new SKColor(0xff6d2b20), "bullet", 10, 8, 6, false, Ink.Blood)),
            ("GachaBox2", "GachaBox2_open", new Box(new SKColor(0xff596b45), new SKColor(0xff2f3b25), "target", 10, 8, 6.6f, true, Ink.Cash)),
            ("GachaBox3", "GachaBox3_open", new Box(new SKColor(0xff8b3326), new SKColor(0xff40160f), "crossbow", 10, 8, 7, true, Ink.Rage)),
        };
        foreach (var (closed, open, look) in boxes)
        {
            album.Add(closed, "crates", 160, 200, painter => Paint(painter, look, false));  // closed
            album.Add(open, "crates", 160, 200, painter => Paint(painter, look, true));  // open
        }
        foreach (var (name, colour) in new[] { ("SilverTrunkPanel", Ink.Tier[0]), ("GoldTrunkPanel", Ink.Gold) })
            album.Add(name, "crates", 340, 230, painter =>
            {
                var box = SKRect.Create(8, 8, 324, 210);
                painter.Slab(box, 16);
                using var glow = new SKPaint { Shader = SKShader.CreateRadialGradient(new SKPoint(170, 108), 150, [colour.Fade(.30f), colour.Fade(0)], SKShaderTileMode.Clamp) };
                painter.Canvas.DrawRect(SKRect.Inflate(box, -2, -2), glow);
                using var foot = Draw.Fill(colour);
                painter.Canvas.DrawRect(box.Left + 16, box.Bottom - 4, box.Width - 16, 4, foot);
            }, 1.5f);
    }

    /// <summary>A point of the box on the picture: across, away and up.</summary>
    static SKPoint At(float across, float away, float up) => new(80 + across * 6.3f - away * 5.2f, 122 - across * 2.2f - away * 3.1f - up * 8.2f);

    static void Face(SKCanvas canvas, SKColor colour, params SKPoint[] corners)
    {
        using var builder = new SKPathBuilder();
        builder.AddPoly(corners, true);
        using var path = builder.Detach();
        using var fill = Draw.Fill(colour);
        canvas.DrawPath(path, fill);
    }

    static void Rim(SKCanvas canvas, params SKPoint[] corners)
    {
        using var builder = new SKPathBuilder();
        builder.AddPoly(corners, true);
        using var path = builder.Detach();
        using var rim = Draw.Line(Ink.Void.Fade(.9f), 6);
        rim.Style = SKPaintStyle.StrokeAndFill;
        canvas.DrawPath(path, rim);
    }

    static void Paint(Painter painter, Box box, bool open)
    {
        var canvas = painter.Canvas;
        canvas.Save();
        canvas.Translate(-(box.Width * 6.3f - box.Depth * 5.2f) / 2, 56);
        var (w, d, h) = (box.Width, box.Depth, box.Height);
        var lid = open ? 0 : 1.9f;
        var (light, front, side) = (box.Body.Lighter(.30f), box.Body, box.Body.Darker(.36f));
        if (open) OpenLid(canvas, box);
        Rim(canvas, At(0, 0, 0), At(w, 0, 0), At(w, 0, h), At(w, d, h), At(0, d, h), At(0, d, 0));
        Face(canvas, front, At(0, 0, 0), At(w, 0, 0), At(w, 0, h), At(0, 0, h));
        Face(canvas, side, At(0, 0, 0), At(0, d, 0), At(0, d, h), At(0, 0, h));
        if (box.Planks)
            for (var board = 1; board < 4; board++)
            {
                Face(canvas, front.Darker(.22f), At(0, 0, h * board / 4), At(w, 0, h * board / 4), At(w, 0, h * board / 4 + .16f), At(0, 0, h * board / 4 + .16f));
                Face(canvas, side.Darker(.3f), At(0, 0, h * board / 4), At(0, d, h * board / 4), At(0, d, h * board / 4 + .16f), At(0, 0, h * board / 4 + .16f));
            }
        foreach (var x in new[] { 1.0f, w - 2.2f })                       // straps
        {
            Face(canvas, box.Band, At(x, 0, 0), At(x + 1.2f, 0, 0), At(x + 1.2f, 0, h), At(x, 0, h));
            if (!open) Face(canvas, box.Band.Lighter(.3f), At(x, 0, h + lid), At(x + 1.2f, 0, h + lid), At(x + 1.2f, d, h + lid), At(x, d, h + lid));
        }
        if (open) Inside(canvas, box);
        else
        {
            var over = .35f;                                              // the lid is a little wider than the box
            Rim(canvas, At(-over, -over, h), At(w + over, -over, h), At(w + over, -over, h + lid), At(w + over, d, h + lid), At(-over, d, h + lid), At(-over, d, h));
            Face(canvas, front.Lighter(.08f), At(-over, -over, h), At(w + over, -over, h), At(w + over, -over, h + lid), At(-over, -over, h + lid));
            Face(canvas, side.Lighter(.06f), At(-over, -over, h), At(-over, d, h), At(-over, d, h + lid), At(-over, -over, h + lid));
            Face(canvas, light, At(-over, -over, h + lid), At(w + over, -over, h + lid), At(w + over, d, h + lid), At(-over, d, h + lid));
            foreach (var x in new[] { 1.0f, w - 2.2f })
            {
                Face(canvas, box.Band.Lighter(.34f), At(x, -over, h + lid), At(x + 1.2f, -over, h + lid), At(x + 1.2f, d, h + lid), At(x, d, h + lid));
                Face(canvas, box.Band.Lighter(.08f), At(x, -over, h), At(x + 1.2f, -over, h), At(x + 1.2f, -over, h + lid), At(x, -over, h + lid));
            }
        }
        Stencil(canvas, box);
        HangTag(painter, box);
        canvas.Restore();
    }

    static void OpenLid(SKCanvas canvas, Box box)
    {
        var (w, d, h) = (box.Width, box.Depth, box.Height);
        SKPoint[] lid = [At(-.3f, d, h), At(w + .3f, d, h), At(w + .3f, d + 2.6f, h + d * .86f), At(-.3f, d + 2.6f, h + d * .86f)];
        Rim(canvas, lid);
        Face(canvas, box.Body.Darker(.45f), lid);
        Face(canvas, box.Body.Lighter(.2f), At(-.3f, d + 2.6f, h + d * .86f), At(w + .3f, d + 2.6f, h + d * .86f), At(w + .3f, d + 3.2f, h + d * .86f + .5f), At(-.3f, d + 3.2f, h + d * .86f + .5f));
        foreach (var x in new[] { 1.0f, w - 2.2f })
            Face(canvas, box.Band.Darker(.2f), At(x, d, h), At(x + 1.2f, d, h), At(x + 1.2f, d + 2.6f, h + d * .86f), At(x, d + 2.6f, h + d * .86f));
    }

    /// <summary>The open top: light in the colour of the prize.</summary>
    static void Inside(SKCanvas canvas, Box box)
    {
        var (w, d, h) = (box.Width, box.Depth, box.Height);
        Face(canvas, box.Body.Lighter(.3f), At(0, 0, h), At(w, 0, h), At(w, d, h), At(0, d, h));
        Face(canvas, box.Tag.Darker(.35f), At(.8f, .8f, h), At(w - .8f, .8f, h), At(w - .8f, d - .8f, h), At(.8f, d - .8f, h));
        Face(canvas, box.Tag.Lighter(.55f), At(2.2f, 2.2f, h), At(w - 1.6f, 2.2f, h), At(w - 1.6f, d - 1.6f, h), At(2.2f, d - 1.6f, h));
        using var glow = new SKPaint { BlendMode = SKBlendMode.Screen, Shader = SKShader.CreateRadialGradient(At(w / 2, d / 2, h + 1), 62, [box.Tag.Fade(.75f), box.Tag.Fade(0)], SKShaderTileMode.Clamp) };
        canvas.DrawCircle(At(w / 2, d / 2, h + 1), 62, glow);
    }

    /// <summary>An icon sprayed on the front.</summary>
    static void Stencil(SKCanvas canvas, Box box)
    {
        var (origin, across, up) = (At(box.Width / 2 - 2.1f, 0, box.Height / 2 + 2.1f), At(1, 0, 0) - At(0, 0, 0), At(0, 0, 0) - At(0, 0, 1));
        canvas.Save();
        canvas.Concat(new SKMatrix(across.X * 4.2f / 24, up.X, origin.X, across.Y * 4.2f / 24, up.Y * 4.2f / 24, origin.Y, 0, 0, 1));
        using var fill = Draw.Fill(box.Body.Mix(Ink.Bone, .72f));
        canvas.DrawPath(Icons.Get(box.Glyph).Solid, fill);
        using var line = Draw.Line(box.Body.Mix(Ink.Bone, .72f), 2.6f);
        canvas.DrawPath(Icons.Get(box.Glyph).Lines, line);
        canvas.Restore();
    }

    static void HangTag(Painter painter, Box box)
    {
        var from = At(0, box.Depth * .55f, box.Height - .6f);
        var canvas = painter.Canvas;
        canvas.Save();
        canvas.Translate(from.X, from.Y);
        painter.Thread(new SKPoint(0, 0), new SKPoint(-4, 15), 4);
        canvas.RotateDegrees(8, -4, 13);
        canvas.Scale(.5f);
        painter.Tag(SKRect.Create(-28, 22, 40, 54), box.Tag, 11, eyelet: false);
        using var hole = Draw.Fill(Ink.Void);
        canvas.DrawCircle(-8, 33, 4, hole);
        using var print = Draw.Fill(Ink.Print);
        canvas.DrawRect(-20, 46, 24, 5, print);
        canvas.DrawRect(-20, 56, 17, 5, print);
        canvas.Restore();
    }
}
