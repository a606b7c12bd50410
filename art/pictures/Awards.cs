using SkiaSharp;

namespace Morvane.Pictures;

/// <summary>Medals, achievements and the rank badges.</summary>
static class Awards
{
    static readonly SKColor Bronze = new(0xffb9713f), Silver = new(0xffb8c6c9), Violet = Palette.Tier[2];

    /// <summary>Achievements in the order of their types, each with its icon and an optional mark.</summary>
    static readonly (string Name, string Glyph, string? Mark)[] Achievements =
    [
        ("KillZombie", "skull", null), ("KillBoss", "fist", null), ("UnlockBoost", "lightning", null), ("UnlockGun", "shop", null),
        ("Headshot", "head", null), ("Combo", "firerate", null), ("FinishMission", "flag", null), ("HeadshotRow", "head", "x3"),
        ("Accuracy", "target", null), ("ShotBullet", "bullet", null), ("KillKind", "dog", null), ("FullHealth", "heart", null),
        ("BossWithGun", "shop", "@skull"), ("Quadra", "skull", "x4"), ("BossWithoutGun", "grenade", null), ("NoReload", "magazine", null),
        ("Midnight", "clock", null), ("WasHit", "bone", null), ("UpgradeGun", "wrench", null), ("ReachRank", "chevrons", null),
        ("HeadshotBattle", "shot", null), ("Arms", "glove", null), ("Legs", "leg", null), ("GrenadeKill", "bomb", null),
        ("GunLevel", "star", null)
    ];

    public static void AddTo(SpriteBuilder album)
    {
        SKColor[] metals = [new(0xff7d7f7c), Bronze, Silver, Palette.Gold, Palette.Armour, Violet];
        for (var grade = 1; grade <= metals.Length; grade++)
        {
            var (step, metal) = (grade, metals[grade - 1]);
            album.Add($"KillZombies{grade}", "awards", 88, 112, painter => Medal(painter, metal, step));  // medal, grade {grade}
        }
        foreach (var (name, glyph, mark) in Achievements)
            album.Add("Ach_" + name, "awards", 64, 64, painter => Achievement(painter, glyph, mark));  // achievement
        DrawRankLayers(album);
    }

    /// <summary>Draws a medal: a tag on a ribbon, with one notch per grade.</summary>
    static void Medal(Painter painter, SKColor metal, int grade)
    {
        var canvas = painter.Canvas;
        var ribbon = grade >= 4 ? Palette.BloodPrint : Palette.Steel;
        Draw.CutOut(canvas, SKRect.Create(10, -6, 68, 68),
            new Piece(ribbon, "M5 1H19L16 20H8Z"), new Piece(ribbon.Lighter(.5f), "M10.4 1H13.6L13 20H11Z", true));
        Draw.CutOut(canvas, SKRect.Create(4, 30, 80, 80),
            new Piece(metal, "M7 1.4H17L22.4 6.8V22.6H1.6V6.8Z"), new Piece(metal.Darker(.3f), "M17 1.4L22.4 6.8V22.6H18.4V7.6L13.6 2.8V1.4Z", true),
            new Piece(metal.Lighter(.5f), "M7 1.4H17L17.9 2.3H7.4L2.5 7.2V22.6H1.6V6.8Z", true), new Piece(Palette.Void, "O(12,4.2,1.25)", true),
            Draw.Print("skull", metal.Mix(Palette.Print, .82f), 12, 12, 10.4f));
        using var notch = Draw.Fill(metal.Mix(Palette.Print, .82f));
        for (var i = 0; i < grade; i++) canvas.DrawRect(44 - grade * 4 + i * 8 + 1.6f, 93, 4.8f, 7, notch);
    }

    static void Achievement(Painter painter, string glyph, string? mark)
    {
        painter.Canvas.Save();
        Draw.CutOut(painter.Canvas, SKRect.Create(64, 64),
            new Piece(Palette.Steel, "M7 1.4H17L22.4 6.8V22.6H1.6V6.8Z"), new Piece(Palette.Void, "O(12,3.9,1.1)", true));
        Draw.Glyph(painter, glyph, SKRect.Create(15, 19, 34, 34), Palette.Bone, mark);
        painter.Canvas.Restore();
    }

    // ---- ranks -------------------------------------------------------------------------------------

    const int RanksPerTier = 5;
    static readonly (string Name, SKColor Colour, string Wings)[] Tiers =
    [
        ("Steel", new SKColor(0xff6b7b80), "E"), ("Bronze", Bronze, "E"), ("Silver", Silver, "RankBones"), ("Gold", Palette.Gold, "RankBones"),
        ("Blue", Palette.Armour, "RankBlades"), ("Violet", Violet, "RankBlades"), ("Red", Palette.Blood, "RankHorns")
    ];

    /// <summary>
    /// Draws the layers of the rank badges, all in the same size: plates, ornaments, skulls, and notches for the step within
    /// the tier. ConfigRankIcon.tsv lists the layers of each rank.
    /// </summary>
    static void DrawRankLayers(SpriteBuilder album)
    {
        var box = SKRect.Create(96, 96);
        void AddLayer(string name, params Piece[] pieces) => album.Add(name, "ranks", 96, 96, painter => Draw.CutOut(painter.Canvas, box, 32, pieces));
        foreach (var (name, colour, _) in Tiers)
        {
            AddLayer("RankPlate" + name,
                new Piece(colour, "M10.6 5H21.4L27 10.6V21.4L21.4 27H10.6L5 21.4V10.6Z"),
                new Piece(colour.Darker(.42f), "M11.4 7H20.6L25 11.4V20.6L20.6 25H11.4L7 20.6V11.4Z", true),
                new Piece(Palette.Slate, "M11.9 8.2H20.1L23.8 11.9V20.1L20.1 23.8H11.9L8.2 20.1V11.9Z", true));
            for (var step = 1; step < RanksPerTier; step++)
            {
                var notches = string.Concat(Enumerable.Range(0, step)
                    .Select(i => FormattableString.Invariant($"M{16 - step * 2.1f + i * 4.2f + .5f} 25.4h3.2v4.6h-3.2Z")));
                AddLayer($"RankNotch{name}{step}", new Piece(colour.Lighter(.4f), notches));
            }
        }
        AddLayer("RankBones",
            new Piece(Palette.BoneShade, "M2 3.6A2.6 2.6 0 0 1 6.4 3A2.6 2.6 0 0 1 7 7L28 26A2.6 2.6 0 0 1 28 30.4A2.6 2.6 0 0 1 24 29.4L4 9.4A2.6 2.6 0 0 1 2 3.6Z"),
            new Piece(Palette.Bone, "M30 3.6A2.6 2.6 0 0 0 25.6 3A2.6 2.6 0 0 0 25 7L4 26A2.6 2.6 0 0 0 4 30.4A2.6 2.6 0 0 0 8 29.4L28 9.4A2.6 2.6 0 0 0 30 3.6Z"));
        AddLayer("RankBlades", new Piece(Palette.Fog, "M1 1L8 3.6L29 25L26 29L23 26Z"), new Piece(Palette.Bone.Darker(.1f), "M31 1L24 3.6L3 25L6 29L9 26Z"));
        AddLayer("RankHorns", new Piece(Palette.Bone, "M1.6 .6C1.4 6 3.6 9.6 8.6 10.6L6.6 15.6C1 13.4 -1.6 6.6 1.6 .6ZM30.4 .6C30.6 6 28.4 9.6 23.4 10.6L25.4 15.6C31 13.4 33.6 6.6 30.4 .6Z"));
        AddLayer("RankSkull", Draw.Print("skull", Palette.Bone, 16, 16, 12.6f));
        AddLayer("RankSkullGold", Draw.Print("skull", Palette.Gold, 16, 16, 12.6f));
    }
}
