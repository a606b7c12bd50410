using SkiaSharp;

namespace Morvane.Pictures;

/// <summary>Small pictures beside the loading tips.</summary>
static class Tips
{
    /// <summary>What the tip is about, its photograph, and the small icon in its colour.</summary>
    static readonly (string Subject, string Photo, string Icon, SKColor Colour)[] All =
    [
        ("aim at the head", "homeless", "target", Ink.Blood), ("reload before the next wave", "MP5", "reload", Ink.HiVis),
        ("shoot the red barrels", "fueltank", "rage", Ink.Rage), ("shoot the blue barrels", "nitrotank", "ice", Ink.Armour),
        ("grenades are for groups", "Grenade", "skull", Ink.Blood), ("keep an aid kit for the boss", "AidKit", "heart", Ink.Blood),
        ("repair your armour", "Policeman", "wrench", Ink.Armour), ("upgrade one gun first", "Magnum", "star", Ink.Gold),
        ("shoot the hat off", "Hat", "bullet", Ink.Gold), ("behind a shield: aim at the legs", "Shield", "leg", Ink.Blood),
        ("rage slows the dead", "BUTCHER", "rage", Ink.Rage), ("boosts last one battle", "Minigun", "clock", Ink.HiVis),
        ("quests pay in skulls", "Scientist", "skull", Ink.HiVis), ("endless: the longer the better", "Boomer", "endless", Ink.Cash),
        ("challenges lend you the gun", "AK47", "trophy", Ink.Gold), ("camera mode: turn around", "Dog", "swap", Ink.HiVis)
    ];

    public static void AddTo(Album album)
    {
        for (var i = 0; i < All.Length; i++)
        {
            var tip = All[i];
            album.Add($"Tip{i + 1:00}", "tips", 112, 112, painter => Paint(painter, album.Photo(tip.Photo), tip.Icon, tip.Colour));
        }
    }

    static void Paint(Painter painter, SKImage photo, string small, SKColor colour)
    {
        var canvas = painter.Canvas;
        using var ground = Draw.Fill(Ink.Slate);
        canvas.DrawRect(0, 0, 112, 112, ground);
        using var light = Draw.Light(48, 60, 70, (colour.Fade(.20f), 0), (colour.Fade(0), 1));
        canvas.DrawRect(0, 0, 112, 112, light);
        Draw.Photo(canvas, photo, SKRect.Create(0, 8, 104, 104));
        canvas.Save();
        canvas.Translate(64, 12);
        canvas.Scale(38 / 24f);
        var icon = Icons.Get(small);
        using var gap = Draw.Line(Ink.Slate, 5);
        using var wideGap = Draw.Line(Ink.Slate, 7);
        gap.Style = SKPaintStyle.StrokeAndFill;
        using var hull = new SKPath(icon.Solid) { FillType = SKPathFillType.Winding };
        canvas.DrawPath(hull, gap);
        canvas.DrawPath(icon.Lines, wideGap);
        using var fill = Draw.Fill(colour);
        using var line = Draw.Line(colour, 2.6f);
        canvas.DrawPath(icon.Solid, fill);
        canvas.DrawPath(icon.Lines, line);
        canvas.Restore();
    }
}
