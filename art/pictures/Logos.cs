using SkiaSharp;

namespace Morvane.Pictures;

/// <summary>The logos of the game and of the two studios, and the program icon.</summary>
static class Logos
{
    static readonly int[] AppSizes = [16, 24, 32, 48, 64, 128, 256];

    public static void AddTo(SpriteBuilder album)
    {
        album.Add("GameLogo", "logos", 520, 170, Name);  // the game's name; the thread starts at the top edge, 142 units from the left
        album.Add("GameLogoPaper", "logos", 520, 170, painter => Name(painter, Palette.Print, Palette.BloodPrint));  // on paper
        album.Add("StudioTarrow", "logos", 420, 150, Tarrow);  // first studio
        album.Add("StudioHobbleweir", "logos", 420, 150, Hobbleweir);  // second studio
        foreach (var size in AppSizes)
            album.Add($"App{size}", "logos", size, size, painter => AppIcon(painter, size), 1);  // icon of the program
    }

    static void Name(Painter painter) => Name(painter, Palette.Bone, Palette.HiVis);

    /// <summary>Draws the game's name. The letter O is a ring that hangs on a thread.</summary>
    static void Name(Painter painter, SKColor letters, SKColor ring)
    {
        var canvas = painter.Canvas;
        const float size = 112;
        var style = new Style(Face.Head, size, 2);
        var (top, height) = (62f, 100f);
        var first = painter.Label("M", SKRect.Create(10, top, 0, height), style, letters);
        const float radius = 41;
        var centre = new SKPoint(10 + first + 7 + radius, top + height / 2);
        painter.Label("RVANE", SKRect.Create(centre.X + radius + 9, top, 0, height), style, letters);
        var thread = letters == Palette.Bone ? Palette.Bone : Palette.PrintSoft;
        var (knot, inner) = (new SKPoint(centre.X + 5, centre.Y - radius - 14), centre.Y - radius + 23);
        painter.Thread(knot, new SKPoint(centre.X + 6, inner + 1), 2, thread.Darker(.2f));         // behind the ring
        using var round = Draw.Line(ring, 23);
        canvas.DrawCircle(centre, radius - 11.5f, round);
        painter.Thread(knot, new SKPoint(centre.X - 4, inner + 2), 5, thread);                     // in front of it
        painter.Thread(new SKPoint(centre.X + 34, -4), knot, 26, thread);
        using var fill = Draw.Fill(thread);
        canvas.DrawCircle(knot, 3, fill);
    }

    /// <summary>Draws a ploughed field below a low moon.</summary>
    static void Tarrow(Painter painter)
    {
        var canvas = painter.Canvas;
        using var clip = Painter.TagPath(SKRect.Create(20, 25, 100, 100), 18);
        canvas.Save();
        canvas.ClipPath(clip, SKClipOperation.Intersect, true);
        using var night = Draw.Fill(Palette.Bone);
        canvas.DrawRect(20, 25, 100, 100, night);
        using var moon = Draw.Fill(Palette.Print);
        canvas.DrawCircle(84, 66, 17, moon);
        canvas.DrawRect(20, 78, 100, 50, moon);
        using var furrow = Draw.Line(Palette.Bone, 4);
        for (var i = -4; i <= 4; i++) canvas.DrawLine(70 + i * 5, 80, 70 + i * 28, 130, furrow);
        canvas.Restore();
        painter.Label("TARROW", SKRect.Create(140, 42, 270, 46), new Style(Face.Head, 56, 1), Palette.Bone);
        painter.Label("FIELD WORKS", SKRect.Create(142, 92, 270, 20), new Style(Face.Label, 21, 6.2f), Palette.Fog);
    }

    /// <summary>Draws a kingfisher that flies upwards.</summary>
    static void Hobbleweir(Painter painter)
    {
        var canvas = painter.Canvas;
        canvas.Save();
        canvas.Translate(22, 22);
        canvas.Scale(4.4f);
        using var body = Draw.Fill(Palette.Bone);
        using var bird = Icons.Parse("M1 21.6C5 12 10 4.6 23 1.4C21.6 3.2 21.4 4.4 21.8 5.6L18.2 6.4L20.6 8.2C19.6 10 18 11.4 16 12.4L12.6 12L14.4 14C11 15.8 7.4 16.4 5 16.4C3.8 18.2 3 20 2.4 22.4ZO(17.6,4.9,.75)");
        bird.FillType = SKPathFillType.EvenOdd;
        canvas.DrawPath(bird, body);
        canvas.Restore();
        painter.Label("HOBBLEWEIR", SKRect.Create(140, 42, 275, 46), new Style(Face.Head, 45, .4f), Palette.Bone);
        painter.Label("PLAYTHINGS", SKRect.Create(142, 92, 270, 20), new Style(Face.Label, 21, 7.4f), Palette.Fog);
    }

    /// <summary>Draws a tag with a skull. Small sizes omit the details that would blur.</summary>
    static void AppIcon(Painter painter, float size)
    {
        var canvas = painter.Canvas;
        canvas.Save();
        canvas.Scale(size / 64);
        using var plate = Painter.TagPath(SKRect.Create(3, 1, 58, 62), 15, hanging: true);
        using var lower = Draw.Fill(Palette.HiVis.Mix(SKColors.Black, .52f));
        using var face = Draw.Fill(Palette.HiVis);
        canvas.DrawPath(plate, lower);
        canvas.Save();
        canvas.ClipRect(SKRect.Create(0, 0, 64, size < 32 ? 64 : 59.5f));
        canvas.DrawPath(plate, face);
        canvas.Restore();
        if (size >= 48)
        {
            using var hole = Draw.Fill(Palette.Void);
            using var ring = Draw.Line(Palette.HiVis.Mix(Palette.Print, .38f), 1.6f);
            canvas.DrawCircle(32, 9, 3.6f, hole);
            canvas.DrawCircle(32, 9, 4.4f, ring);
        }
        var skull = size >= 48 ? SKRect.Create(11, 14, 42, 42) : SKRect.Create(7, 7, 50, 50);
        painter.Icon("skull", skull, Palette.Print);
        canvas.Restore();
    }

    /// <summary>Writes all sizes into one .ico file, as desktops expect.</summary>
    public static void SaveProgramIcon(SpriteBuilder album, string path)
    {
        var images = AppSizes.Select(size =>
        {
            using var image = album.GetImage($"App{size}");
            return image.Encode(SKEncodedImageFormat.Png, 100).ToArray();
        }).ToArray();
        using var writer = new BinaryWriter(File.Create(path));
        writer.Write([(short)0, (short)1, (short)images.Length]);
        var offset = 6 + 16 * images.Length;
        for (var i = 0; i < images.Length; i++)
        {
            var side = (byte)(AppSizes[i] % 256);             // 0 means 256
            writer.Write([side, side, (byte)0, (byte)0]);
            writer.Write([(short)1, (short)32]);
            writer.Write(images[i].Length);
            writer.Write(offset);
            offset += images[i].Length;
        }
        foreach (var image in images) writer.Write(image);
    }

    static void Write(this BinaryWriter writer, short[] values)
    {
        foreach (var value in values) writer.Write(value);
    }
}
