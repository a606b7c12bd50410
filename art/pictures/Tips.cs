using SkiaSharp;

namespace Morvane.Pictures;

/// <summary>Small images beside the tips on the loading screen.</summary>
static class Tips
{
    /// <summary>The subject of each tip, its photograph, and a small icon with its colour.</summary>
    static readonly (string Subject, string Photo, string Icon, SKColor Colour)[] All =
    [
        ("a click is a bullet", "AK47", "bullet", Palette.HiVis), ("aim at the head", "homeless", "target", Palette.Blood),
        ("without legs they crawl", "Scientist", "leg", Palette.Blood), ("shoot the hat off", "Hat", "bullet", Palette.Gold),
        ("weak guns knock shields away", "Shield", "shot", Palette.Armour), ("reload before they come", "MP5", "reload", Palette.HiVis),
        ("red barrels explode", "fueltank", "rage", Palette.Rage), ("grenades are for groups", "Grenade", "skull", Palette.Blood),
        ("use your aid kits", "AidKit", "heart", Palette.Blood), ("let the rage out", "BUTCHER", "rage", Palette.Rage),
        ("repair your armour", "Armor_3", "wrench", Palette.Armour), ("the radar shows who is behind you", "Dog", "eye", Palette.HiVis),
        ("carry two different guns", "Minigun", "swap", Palette.HiVis), ("upgrade your guns", "Magnum", "star", Palette.Gold),
        ("the gift machine has free spins", "Icon_Gold1", "reel", Palette.HiVis), ("at home they come from all sides", "Boomer", "home", Palette.HiVis),
        ("arrows fall", "Crossbow 001", "target", Palette.HiVis), ("who is at your feet shines through the gun", "Dog", "eye", Palette.Blood),
    ];

    public static void AddTo(SpriteBuilder album)
    {
        for (var i = 0; i < All.Length; i++)
        {
            var tip = All[i];
            album.Add($"Tip{i + 1:00}", "tips", 112, 112, painter => Paint(painter, album.GetImage(tip.Photo), tip.Icon, tip.Colour));
        }
    }

    static void Paint(Painter painter, SKImage photo, string iconName, SKColor colour)
    {
        var canvas = painter.Canvas;
        using var background = Draw.Fill(Palette.Slate);
        canvas.DrawRect(0, 0, 112, 112, background);
        using var light = Draw.Light(48, 60, 70, (colour.Fade(.20f), 0), (colour.Fade(0), 1));
        canvas.DrawRect(0, 0, 112, 112, light);
        Draw.Photo(canvas, photo, SKRect.Create(0, 8, 104, 104));
        canvas.Save();
        canvas.Translate(64, 12);
        canvas.Scale(38 / 24f);
        var icon = Icons.Get(iconName);
        using var gap = Draw.Line(Palette.Slate, 5);
        using var wideGap = Draw.Line(Palette.Slate, 7);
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
