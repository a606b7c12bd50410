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

    public static void AddTo(SpriteBuilder album)
    {
        void AddMission(string name, int skulls, SKColor paper) => album.Add(name, "markers", Width, Height, painter => DrawMission(painter, paper, skulls));
        AddMission("btn_battle_easy", 1, Palette.Bone);
        AddMission("btn_battle_medium", 2, Palette.Bone);
        AddMission("btn_battle_hard", 3, Palette.Bone);
        AddMission("btn_battle_easy_next", 1, Palette.HiVis);
        AddMission("btn_battle_medium_next", 2, Palette.HiVis);
        AddMission("btn_battle_hard_next", 3, Palette.HiVis);
        AddMission("btn_battle_locked", 0, Palette.Slate);

        void AddLocation(string name, string glyph, SKColor paper) => album.Add(name, "markers", Width, Height, painter => DrawLocation(painter, paper, glyph));
        AddLocation("IconMapEndless", "endless", Palette.Bone);
        AddLocation("IconMapEndless_disable", "lock", Palette.Slate);
        AddLocation("IconChallenge", "trophy", Palette.Bone);
        AddLocation("IconChallenge_disable", "lock", Palette.Slate);
        AddLocation("IconBattleBonus", "gift", Palette.Gold);
        AddLocation("IconMapTrial", "shop", Palette.Armour);
        AddLocation("IconMapShop", "shop", Palette.Bone);
        AddLocation("IconMapGift", "reel", Palette.Bone);
        AddLocation("IconMapQuest", "quest", Palette.Bone);
        AddLocation("IconMapAchievement", "podium", Palette.Bone);
        AddLocation("IconMapSniper", "target", Palette.Bone);
        AddLocation("IconMapCamera", "eye", Palette.Bone);
        AddLocation("IconMapConstruction", "crane", Palette.Slate);
        AddLocation("IconMapVideo", "video", Palette.Bone);
    }

    static void DrawTag(Painter painter, SKColor paper)
    {
        var canvas = painter.Canvas;
        var dot = new SKPoint(Width / 2, Height / 2);
        using var shade = Draw.Fill(Palette.Void.Fade(.55f));
        using var rim = Draw.Fill(Palette.Void);
        using var ring = Draw.Fill(paper == Palette.Slate ? Palette.Fog : paper);
        using var hole = Draw.Fill(paper == Palette.Slate ? Palette.Steel : paper.Mix(Palette.Print, .15f));
        canvas.DrawOval(dot.X, dot.Y + 1.5f, 11, 7.5f, shade);
        canvas.DrawOval(dot.X, dot.Y, 9, 6, rim);
        canvas.DrawOval(dot.X, dot.Y, 7, 4.4f, ring);
        canvas.DrawOval(dot.X, dot.Y, 4, 2.3f, hole);
        painter.Tag(Tag, paper, 9);
        if (paper == Palette.Slate)
        {
            using var edge = Draw.Line(Palette.Steel, 1.2f);
            using var shape = Painter.TagPath(Tag, 9);
            canvas.DrawPath(shape, edge);
        }
        painter.Thread(dot, new SKPoint(Tag.Left + 13, Tag.MidY), 5);
    }

    static void DrawMission(Painter painter, SKColor paper, int skulls)
    {
        DrawTag(painter, paper);
        if (skulls == 0)
            painter.Icon("lock", SKRect.Create(Tag.Left + 24, Tag.MidY - 9, 18, 18), Palette.Fog);
        for (int i = 0; i < 3 && skulls > 0; i++)
        {
            var area = SKRect.Create(Tag.Left + 26 + i * 13.44f, Tag.Bottom - 18, 12, 12);
            painter.Icon("skull", area, i < skulls ? Palette.BloodPrint : Palette.Print.Fade(.22f));
        }
    }

    static void DrawLocation(Painter painter, SKColor paper, string glyph)
    {
        DrawTag(painter, paper);
        Draw.Glyph(painter, glyph, SKRect.Create(Tag.Left + 23, Tag.MidY - 11, 22, 22), paper == Palette.Slate ? Palette.Fog : Palette.Print);
    }
}
