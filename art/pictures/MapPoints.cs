using SkiaSharp;

namespace Morvane.Pictures;

/// <summary>
/// The markers of the world map: a dot, a thread, and a tag above it to the right. The dot is at the centre of the sprite,
/// so that a marker is placed by its centre.
/// </summary>
static class MapPoints
{
    const float Width = 270, Height = 130;
    static readonly SKRect Tag = SKRect.Create(Width / 2 + 9, 8, 116, 42);

    public static void AddTo(Album album)
    {
        void Battle(string name, int skulls, SKColor paper) => album.Add(name, "markers", Width, Height, painter => Mission(painter, paper, skulls));
        Battle("btn_battle_easy", 1, Ink.Bone);
        Battle("btn_battle_medium", 2, Ink.Bone);
        Battle("btn_battle_hard", 3, Ink.Bone);
        Battle("btn_battle_easy_next", 1, Ink.HiVis);
        Battle("btn_battle_medium_next", 2, Ink.HiVis);
        Battle("btn_battle_hard_next", 3, Ink.HiVis);
        Battle("btn_battle_locked", 0, Ink.Slate);

        void Place(string name, string glyph, SKColor paper) => album.Add(name, "markers", Width, Height, painter => Fixed(painter, paper, glyph));
        Place("IconMapEndless", "endless", Ink.Bone);
        Place("IconMapEndless_disable", "lock", Ink.Slate);
        Place("IconChallenge", "trophy", Ink.Bone);
        Place("IconChallenge_disable", "lock", Ink.Slate);
        Place("IconBattleBonus", "gift", Ink.Gold);
        Place("IconMapTrial", "shop", Ink.Armour);
        Place("IconMapShop", "shop", Ink.Bone);
        Place("IconMapGift", "reel", Ink.Bone);
        Place("IconMapQuest", "quest", Ink.Bone);
        Place("IconMapAchievement", "podium", Ink.Bone);
        Place("IconMapSniper", "target", Ink.Bone);
        Place("IconMapCamera", "eye", Ink.Bone);
        Place("IconMapConstruction", "crane", Ink.Slate);
        Place("IconMapVideo", "video", Ink.Bone);
    }

    static void Holder(Painter painter, SKColor paper)
    {
        var canvas = painter.Canvas;
        var dot = new SKPoint(Width / 2, Height / 2);
        using var shade = Draw.Fill(Ink.Void.Fade(.55f));
        using var rim = Draw.Fill(Ink.Void);
        using var ring = Draw.Fill(paper == Ink.Slate ? Ink.Fog : paper);
        using var hole = Draw.Fill(paper == Ink.Slate ? Ink.Steel : paper.Mix(Ink.Print, .15f));
        canvas.DrawOval(dot.X, dot.Y + 1.5f, 11, 7.5f, shade);
        canvas.DrawOval(dot.X, dot.Y, 9, 6, rim);
        canvas.DrawOval(dot.X, dot.Y, 7, 4.4f, ring);
        canvas.DrawOval(dot.X, dot.Y, 4, 2.3f, hole);
        painter.Tag(Tag, paper, 9);
        if (paper == Ink.Slate)
        {
            using var edge = Draw.Line(Ink.Steel, 1.2f);
            using var shape = Painter.TagPath(Tag, 9);
            canvas.DrawPath(shape, edge);
        }
        painter.Thread(dot, new SKPoint(Tag.Left + 13, Tag.MidY), 5);
    }

    static void Mission(Painter painter, SKColor paper, int skulls)
    {
        Holder(painter, paper);
        if (skulls == 0)
            painter.Icon("lock", SKRect.Create(Tag.Left + 24, Tag.MidY - 9, 18, 18), Ink.Fog);
        for (int i = 0; i < 3 && skulls > 0; i++)
        {
            var place = SKRect.Create(Tag.Left + 26 + i * 13.44f, Tag.Bottom - 18, 12, 12);
            painter.Icon("skull", place, i < skulls ? Ink.BloodPrint : Ink.Print.Fade(.22f));
        }
    }

    static void Fixed(Painter painter, SKColor paper, string glyph)
    {
        Holder(painter, paper);
        Draw.Glyph(painter, glyph, SKRect.Create(Tag.Left + 23, Tag.MidY - 11, 22, 22), paper == Ink.Slate ? Ink.Fog : Ink.Print);
    }
}
