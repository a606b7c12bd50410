using SkiaSharp;

namespace Morvane.Pictures;

/// <summary>The flags of the language list, 60 × 40 units each, with the cut corners of a tag.</summary>
static class Flags
{
    const float W = 60, H = 40;

    public static void AddTo(SpriteBuilder album)
    {
        void AddFlag(string name, Action<SKCanvas> paint) => album.Add(name, "flags", W, H, painter =>
        {
            var canvas = painter.Canvas;
            using var shape = Painter.TagPath(SKRect.Create(W, H), 6);
            canvas.Save();
            canvas.ClipPath(shape, SKClipOperation.Intersect, true);
            paint(canvas);
            canvas.Restore();
            using var edge = Draw.Line(Palette.Void.Fade(.35f), 1);
            canvas.DrawPath(shape, edge);
        });

        SKColor white = new(0xfff4f1ea), red = new(0xffc8202f), blue = new(0xff1f3f8f);
        AddFlag("None", canvas =>
        {
            Field(canvas, Palette.Slate);
            using var line = Draw.Line(Palette.Fog, 2.2f);
            canvas.Translate(18, 8);
            canvas.DrawPath(Icons.Get("globe").Lines, line);
        });
        AddFlag("American", canvas =>
        {
            for (var i = 0; i < 13; i++) Bar(canvas, i % 2 == 0 ? new SKColor(0xffb22234) : white, 0, i * H / 13, W, H / 13 + .3f);
            Bar(canvas, new SKColor(0xff3c3b6e), 0, 0, 25, H * 7 / 13);
            for (var row = 0; row < 5; row++)
                for (var column = 0; column < 5 + row % 2; column++) Star(canvas, white, 3.9f + column * 3.9f - row % 2 * 1.4f, 2.9f + row * 3.95f, 1.35f);
        });
        AddFlag("Germany", canvas => Rows(canvas, new SKColor(0xff1b1a19), new SKColor(0xffd0121a), new SKColor(0xffffcc1f)));
        AddFlag("France", canvas => Columns(canvas, new SKColor(0xff1f3f8f), white, new SKColor(0xffd8303a)));
        AddFlag("Italy", canvas => Columns(canvas, new SKColor(0xff11884a), white, new SKColor(0xffcb2c39)));
        AddFlag("Spain", canvas =>
        {
            Field(canvas, new SKColor(0xffb8161f));
            Bar(canvas, new SKColor(0xfff6bd1c), 0, 10, W, 20);
            Shape(canvas, new SKColor(0xffa5471c), "M15 15H23V22C23 25 19 26.5 19 26.5C19 26.5 15 25 15 22ZM16 12.5H22V14.2H16Z");
        });
        AddFlag("Russia", canvas => Rows(canvas, white, new SKColor(0xff1d4aa5), new SKColor(0xffd32a23)));
        AddFlag("KoreaRepublic", Korea);
        AddFlag("Japan", canvas => { Field(canvas, white); Circle(canvas, new SKColor(0xffbc1a33), 30, 20, 12); });
        AddFlag("Thailand", canvas =>
        {
            Field(canvas, new SKColor(0xffa7202f));
            Bar(canvas, white, 0, H / 6, W, H * 4 / 6);
            Bar(canvas, new SKColor(0xff2a2b4f), 0, H / 3, W, H / 3);
        });
        AddFlag("Vietnam", canvas => { Field(canvas, new SKColor(0xffd8241f)); Star(canvas, new SKColor(0xffffdd1c), 30, 20.8f, 12); });
        AddFlag("China", canvas =>
        {
            var yellow = new SKColor(0xffffdc1c);
            Field(canvas, new SKColor(0xffdb2a1c));
            Star(canvas, yellow, 10.5f, 11, 6.2f);
            (float X, float Y)[] small = [(20, 4), (24, 8), (24, 14), (20, 18)];
            foreach (var (x, y) in small) Star(canvas, yellow, x, y, 2.1f, MathF.Atan2(11 - y, 10.5f - x) + MathF.PI / 2);
        });
        AddFlag("Taiwan", canvas =>
        {
            Field(canvas, new SKColor(0xffd5121f));
            Bar(canvas, new SKColor(0xff17237c), 0, 0, 30, 20);
            for (var ray = 0; ray < 12; ray++)
            {
                canvas.Save();
                canvas.RotateDegrees(ray * 30, 15, 10);
                Shape(canvas, white, "M15 2.4L16.4 7H13.6Z");
                canvas.Restore();
            }
            Circle(canvas, new SKColor(0xff17237c), 15, 10, 4.4f);
            Circle(canvas, white, 15, 10, 3.8f);
        });
        AddFlag("Portugal_Brazil", canvas =>
        {
            Bar(canvas, new SKColor(0xff0f6b38), 0, 0, 14, H);
            Bar(canvas, new SKColor(0xffd8211f), 14, 0, 18, H);
            Circle(canvas, new SKColor(0xfff6d21c), 14, 20, 6.4f);
            Shape(canvas, white, "M10.6 16.4H17.4V21.4C17.4 24 14 25.4 14 25.4C14 25.4 10.6 24 10.6 21.4Z");
            Shape(canvas, red, "M12 17.8H16V21.4C16 23 14 23.9 14 23.9C14 23.9 12 23 12 21.4Z");
            Shape(canvas, new SKColor(0xff109c45), "M34 0H60V40H26Z");
            Shape(canvas, new SKColor(0xffffdd1c), "M45 6L58 20L45 34L32 20Z");
            Circle(canvas, new SKColor(0xff1c2f86), 45, 20, 6.6f);
            Shape(canvas, white, "M38.6 18.4C43 17.2 48 18.6 51.4 21.6L51.2 23C47.6 20 43 18.8 38.4 19.8Z");
            Shape(canvas, white, "M33 0H35L27 40H25Z");
        });
        AddFlag("Turkey", canvas =>
        {
            Field(canvas, new SKColor(0xffdb1c28));
            Circle(canvas, white, 21, 20, 9.4f);
            Circle(canvas, new SKColor(0xffdb1c28), 23.4f, 20, 7.6f);
            Star(canvas, white, 34, 20, 4.8f, -MathF.PI / 2);
        });
        AddFlag("Indonesia", canvas => { Field(canvas, white); Bar(canvas, new SKColor(0xffcf1a27), 0, 0, W, H / 2); });
    }

    static void Korea(SKCanvas canvas)
    {
        SKColor red = new(0xffcb2f40), blue = new(0xff1e4f9e), black = new(0xff1b1a19);
        Field(canvas, new SKColor(0xfff4f1ea));
        canvas.Save();
        canvas.RotateDegrees(33.7f, 30, 20);
        Shape(canvas, red, "M20 20A10 10 0 0 1 40 20A5 5 0 0 0 30 20A5 5 0 0 1 20 20Z");
        Shape(canvas, blue, "M20 20A10 10 0 0 0 40 20A5 5 0 0 0 30 20A5 5 0 0 1 20 20Z");
        canvas.Restore();
        (float X, float Y, float Angle, int Broken)[] signs = [(12, 8, -56.3f, 0b000), (48, 8, 56.3f, 0b101), (12, 32, 56.3f, 0b010), (48, 32, -56.3f, 0b111)];
        foreach (var (x, y, angle, broken) in signs)
        {
            canvas.Save();
            canvas.Translate(x, y);
            canvas.RotateDegrees(angle);
            for (var line = 0; line < 3; line++)
            {
                Bar(canvas, black, -5, -3.6f + line * 2.6f, 10, 1.8f);
                if ((broken >> line & 1) == 1) Bar(canvas, new SKColor(0xfff4f1ea), -.5f, -4 + line * 2.6f, 1, 2.6f);
            }
            canvas.Restore();
        }
    }

    static void Field(SKCanvas canvas, SKColor colour) => Bar(canvas, colour, 0, 0, W, H);

    static void Bar(SKCanvas canvas, SKColor colour, float x, float y, float width, float height)
    {
        using var fill = Draw.Fill(colour);
        canvas.DrawRect(x, y, width, height, fill);
    }

    static void Rows(SKCanvas canvas, params SKColor[] colours)
    {
        for (var i = 0; i < colours.Length; i++) Bar(canvas, colours[i], 0, i * H / colours.Length, W, H / colours.Length + .3f);
    }

    static void Columns(SKCanvas canvas, params SKColor[] colours)
    {
        for (var i = 0; i < colours.Length; i++) Bar(canvas, colours[i], i * W / colours.Length, 0, W / colours.Length + .3f, H);
    }

    static void Circle(SKCanvas canvas, SKColor colour, float x, float y, float radius)
    {
        using var fill = Draw.Fill(colour);
        canvas.DrawCircle(x, y, radius, fill);
    }

    static void Shape(SKCanvas canvas, SKColor colour, string path)
    {
        using var fill = Draw.Fill(colour);
        using var shape = SKPath.ParseSvgPathData(path);
        shape.FillType = SKPathFillType.EvenOdd;
        canvas.DrawPath(shape, fill);
    }

    static void Star(SKCanvas canvas, SKColor colour, float x, float y, float radius, float angle = 0)
    {
        using var builder = new SKPathBuilder();
        builder.AddPoly(Enumerable.Range(0, 10).Select(i =>
        {
            var (sin, cos) = MathF.SinCos(angle + i * MathF.PI / 5);
            var reach = i % 2 == 0 ? radius : radius * .382f;
            return new SKPoint(x + sin * reach, y - cos * reach);
        }).ToArray(), true);
        using var star = builder.Detach();
        using var fill = Draw.Fill(colour);
        canvas.DrawPath(star, fill);
    }
}
