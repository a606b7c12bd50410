using SkiaSharp;

namespace Morvane.Pictures;

/// <summary>Things that stand alone in their own colours: money, armour, tokens, tickets, the bank.</summary>
static class Items
{
    const string Tooth = "M7 2.6C3.8 2.6 2.4 5.2 2.8 8.6C3.1 11 4.2 12.6 4.6 15.2C5.1 18.4 5.4 21.8 7.4 21.8C9.8 21.8 9 15.6 12 15.6C15 15.6 14.2 21.8 16.6 21.8C18.6 21.8 18.9 18.4 19.4 15.2C19.8 12.6 20.9 11 21.2 8.6C21.6 5.2 20.2 2.6 17 2.6C15 2.6 13.8 3.9 12 3.9C10.2 3.9 9 2.6 7 2.6Z";
    const string ToothShine = "M7.2 5.2C8.4 5.1 9.4 5.9 10.6 6.3C8.2 6.5 6.6 7.6 5.6 10.2C4.9 8 5.2 5.5 7.2 5.2Z";
    const string ToothShade = "M21.2 8.6C20.9 11 19.8 12.6 19.4 15.2C18.9 18.4 18.6 21.8 16.6 21.8C15.6 21.8 15.2 20.7 14.9 19.4C17.2 17.6 18.6 12.4 18.4 6.4L20 4C21 5.2 21.4 6.8 21.2 8.6Z";

    public static void AddTo(Album album)
    {
        album.Add("Icon_Gold1", "items", 112, 64, painter => Teeth(painter, (27, 37, 42, -12), (85, 37, 42, 12), (56, 32, 60, 0)));  // gold as a reward; 58 x 33 beside prices
        album.Add("Icon_Money1", "items", 112, 64, painter => Draw.CutOut(painter.Canvas, SKRect.Create(4, -20, 104, 104), Notes(2)));  // cash as a reward
        album.Add("Icon_Gold3", "items", 96, 96, painter => Teeth(painter, (30, 34, 44, -14), (65, 36, 44, 12), (47, 61, 54, 0)));  // gold of a rank
        album.Add("Icon_Money3", "items", 96, 96, painter => Draw.CutOut(painter.Canvas, SKRect.Create(96, 96), Notes(4)));  // cash of a rank
        album.Add("Coin", "items", 32, 32, painter => Draw.CutOut(painter.Canvas, SKRect.Create(32, 32), GoldTooth()));  // flies into the bank
        for (var level = 1; level <= 5; level++)
        {
            var worn = level;
            album.Add($"Armor_{level}", "items", 100, 100, painter => Armour(painter, worn));  // armour, level {level}
        }
        Tokens(album);
        Targets(album);
        album.Add("PiggyIcon", "items", 96, 96, painter => Bank(painter, SKRect.Create(96, 96)));  // gold bank
    }

    static Piece[] GoldTooth() => [new(Ink.Gold, Tooth), new(Ink.Gold.Darker(.24f), ToothShade, true), new(Ink.Gold.Lighter(.62f), ToothShine, true)];

    static void Teeth(Painter painter, params (float X, float Y, float Size, float Turn)[] teeth)
    {
        foreach (var (x, y, size, turn) in teeth)
        {
            painter.Canvas.Save();
            painter.Canvas.RotateDegrees(turn, x, y);
            Draw.CutOut(painter.Canvas, SKRect.Create(x - size / 2, y - size / 2, size, size), GoldTooth());
            painter.Canvas.Restore();
        }
    }

    /// <summary>A stack of notes, seen a little from above; the upper one is printed.</summary>
    static Piece[] Notes(int count)
    {
        var pieces = new List<Piece>();
        for (var i = 0; i < count; i++)
        {
            var y = 8.2f + (count - 1 - i) * 2.5f - (count - 2) * .9f;
            var x = i % 2 == 0 ? .6f : -.2f;
            pieces.Add(new Piece(i == count - 1 ? Ink.Cash : Ink.Cash.Darker(.2f), FormattableString.Invariant($"M{1 + x} {y - 3.4f}H{22.4f + x}V{y + 8.2f}H{1 + x}Z")));
        }
        var top = 8.2f - (count - 2) * .9f;
        var left = (count - 1) % 2 == 0 ? .6f : -.2f;
        var dark = Ink.Cash.Mix(Ink.Print, .74f);
        pieces.Add(new Piece(dark, FormattableString.Invariant($"R({2.3f + left},{top - 2.1f},18.8,9)R({3.1f + left},{top - 1.3f},17.2,7.4)"), true));
        pieces.Add(new Piece(dark, FormattableString.Invariant($"O({11.7f + left},{top + 2.4f},3.1)"), true));
        pieces.Add(Draw.Print("skull", Ink.Cash, 11.7f + left, top + 2.45f, 4.5f));
        return pieces.ToArray();
    }

    static void Armour(Painter painter, int level)
    {
        SKColor[] cloth = [new(0xff4b5a52), new(0xff3f4e57), new(0xff4a4438), new(0xff2e3a40), new(0xff33302e)];
        SKColor[] plate = [new(0xff65756a), Ink.Fog.Darker(.25f), Ink.BoneShade.Darker(.2f), Ink.Armour.Darker(.18f), Ink.Gold];
        var (body, hard) = (cloth[level - 1], plate[level - 1]);
        var pieces = new List<Piece>();
        if (level >= 3)
        {
            pieces.Add(new Piece(hard.Darker(.22f), "M6.4 3.6L1.2 6.4L.8 12.6L5.4 11.8Z"));
            pieces.Add(new Piece(hard.Darker(.22f), "M17.6 3.6L22.8 6.4L23.2 12.6L18.6 11.8Z"));
        }
        pieces.Add(new Piece(body, "M6 1.6H9C9.4 4.8 10.4 6.2 12 6.2C13.6 6.2 14.6 4.8 15 1.6H18V6.6C18.2 9 19 10.2 20.4 11V22H3.6V11C5 10.2 5.8 9 6 6.6Z"));
        pieces.Add(new Piece(body.Darker(.32f), "M16.6 1.6H18V6.6C18.2 9 19 10.2 20.4 11V22H17.4V11C16.8 9.6 16.6 8 16.6 6.6Z", true));
        pieces.Add(new Piece(hard, level >= 2 ? "M7 9.2H17L17.8 15.4H6.2Z" : "M7.4 10.4H16.6V12.8H7.4Z"));
        if (level >= 2) pieces.Add(new Piece(hard.Lighter(.35f), "M7.2 9.2H17L17.1 10.2H7Z", true));
        pieces.Add(new Piece(body.Lighter(.14f), "R(5.4,17,4,3.6)R(10,17,4,3.6)R(14.6,17,4,3.6)", true));
        pieces.Add(new Piece(body.Darker(.45f), "R(5.4,17,4,.8)R(10,17,4,.8)R(14.6,17,4,.8)", true));
        if (level >= 4) pieces.Add(new Piece(hard.Darker(.1f), "M9 1.6H15L14.6 4.2C13.8 6.4 10.2 6.4 9.4 4.2Z"));
        if (level == 5) pieces.Add(Draw.Print("skull", Ink.Print, 12, 12.4f, 5.2f));
        for (var notch = 0; notch < level && level < 5; notch++)
            pieces.Add(new Piece(Ink.Bone, FormattableString.Invariant($"R({12 - level * .75f + notch * 1.5f},{(level == 1 ? 10.9f : 11.4f)},.8,{(level == 1 ? 1.4f : 2.2f)})"), true));
        Draw.CutOut(painter.Canvas, SKRect.Create(100, 100), pieces.ToArray());
    }

    /// <summary>A punched disc with a thick rim.</summary>
    public static void Token(Painter painter, SKRect box, SKColor colour, string glyph) => Draw.CutOut(painter.Canvas, box,
        new Piece(colour, "O(12,12,10.4)"), new Piece(colour.Darker(.34f), "O(12,12,8.8)", true), new Piece(colour.Darker(.16f), "O(12,12.5,8.3)", true),
        Draw.Print(glyph, colour.Lighter(.62f), 12, 12.1f, 11.4f));

    static void Ticket(Painter painter, SKRect box, SKColor colour, string glyph)
    {
        painter.Canvas.Save();
        painter.Canvas.RotateDegrees(-9, box.MidX, box.MidY);
        Draw.CutOut(painter.Canvas, box, new Piece(colour, "M-5 4.6H29V9.4A2.6 2.6 0 0 0 29 14.6V19.4H-5V14.6A2.6 2.6 0 0 0 -5 9.4Z"),
            new Piece(colour.Darker(.3f), "R(-3.4,6,24.2,12)R(-2.8,6.6,23,10.8)", true), new Piece(Ink.Print, "R(22.4,5.6,.9,2.4)R(22.4,9.2,.9,2.4)R(22.4,12.8,.9,2.4)R(22.4,16.2,.9,2.2)", true),
            Draw.Print(glyph, Ink.Print, 8.8f, 12, 9.4f), Draw.Print("star", Ink.Print, 26, 12, 3.4f));
        painter.Canvas.Restore();
    }

    static void Tokens(Album album)
    {
        var square = SKRect.Create(64, 64);
        var violet = Ink.Tier[2];
        void Round(string name, SKColor colour, string glyph) => album.Add(name, "event", 64, 64, painter => Token(painter, square, colour, glyph));
        Round("EventToken", violet, "skull");  // event token
        Round("MonkeyToken", Ink.Rage, "target");  // gun trial token
        Round("monkeyToken_f1", Ink.Rage, "skull");  // score, first trial
        Round("monkeyToken_f2", Ink.Rage, "target");  // score, second trial
        Round("monkeyToken_f3", Ink.Rage, "key");  // score, third trial
        Round("monkeyToken_f4", Ink.Rage, "shot");  // score, fourth trial
        Round("FrankensteinScore", Ink.Blood, "lightning");  // boss event score
        Round("Boss_Challenge_Icon", Ink.Blood, "zombie");  // boss event
        Round("EventIcon", violet, "calendar");  // event
        Round("Icon_CrossBow", Ink.Rage, "crossbow");  // crossbow trial
        Round("GachaToken", Ink.Tier[3], "gift");  // gift machine
        foreach (var (name, glyph, colour) in new[] { ("monkeyTicket_f1", "zombie", Ink.Bone), ("monkeyTicket_f2", "target", Ink.Bone), ("monkeyTicket_f3", "key", Ink.Gold), ("monkeyTicket_f4", "arrow", Ink.Bone) })
            album.Add(name, "event", 80, 45, painter => Ticket(painter, SKRect.Create(0, 0, 80, 45), colour, glyph));  // ticket
        void Event(string name, SKColor colour, params string[] photos) =>
            album.Add(name, "event", 220, 140, painter => Card(painter, photos.Select(album.Photo).ToArray(), colour));
        Event("MiniEvent1", Ink.Blood, "Toad");
        Event("MiniEvent2", Ink.Rage, "Target_Bullseye_Big");
        Event("MiniEvent3", Ink.Gold, "EventCase");
        Event("MiniEvent4", Ink.Armour, "Crossbow 001");
        Event("GunTrial", Ink.Armour, "MGL");
        Event("Endless", Ink.HiVis, "Machinist", "Policeman", "homeless");
        album.AddGlyph("pin", "event", "pin", 40, "Rage");
        album.AddGlyph("incoming", "event", "hourglass", 40, "Fog");
    }

    /// <summary>What the crossbow trial lets the player shoot at.</summary>
    static void Targets(Album album)
    {
        var box = SKRect.Create(64, 64);
        void Target(string name, params Piece[] pieces) => album.Add(name, "event", 64, 64, painter => Draw.CutOut(painter.Canvas, box, pieces));
        SKColor glass = new(0xff5b9a6a), tin = new(0xffa9b4b0), rind = new(0xffe07a24), clay = new(0xffc0603a), rubber = Ink.Gold;
        Target("TargetBottle", new Piece(glass, "M9.4 1.4H14.6V7.2C17 8.6 17.6 10.4 17.6 12.6V22.6H6.4V12.6C6.4 10.4 7 8.6 9.4 7.2Z"), new Piece(glass.Darker(.34f), "M14.4 7.2C17 8.6 17.6 10.4 17.6 12.6V22.6H14.8V12C14.8 10 14.4 8.6 13.2 7.2Z", true),
            new Piece(Ink.Bone, "M6.4 13H17.6V18.6H6.4Z", true), Draw.Print("skull", Ink.Print, 12, 15.8f, 4.8f));
        Target("TargetCan", new Piece(tin, "M5.6 3C5.6 1.6 18.4 1.6 18.4 3V21C18.4 22.6 5.6 22.6 5.6 21Z"), new Piece(Ink.BloodPrint, "M5.6 6.4H18.4V17.8H5.6Z", true), new Piece(Ink.Void.Fade(.28f), "M14.8 2.2H18.4V21.8H14.8Z", true), new Piece(Ink.Bone, "O(10.6,12,3.1)", true));
        Target("TargetPumpkin", new Piece(glass.Darker(.3f), "M10.6 1.2H13.8L13.2 6H11Z"), new Piece(rind, "M12 5C19.6 3.4 23 8.6 23 13.4C23 18.8 18.6 22 12 22C5.4 22 1 18.8 1 13.4C1 8.6 4.4 3.4 12 5Z"),
            new Piece(rind.Darker(.26f), "M18 5C21.6 6.4 23 10 23 13.4C23 18.8 18.6 22 12 22C17 20 19.6 12 18 5Z", true), new Piece(Ink.Print, "M5.4 12.4L8.2 8.6L11 12.4ZM13 12.4L15.8 8.6L18.6 12.4ZM5 15H19L16.4 18.6L14.2 16.8L12 18.8L9.8 16.8L7.6 18.6Z", true));
        Target("TargetPlate", new Piece(clay, "O(12,12,10.4)"), new Piece(clay.Darker(.3f), "O(12,12,7.6)", true), new Piece(clay.Lighter(.3f), "O(12,12,6.9)", true), new Piece(clay.Darker(.3f), "O(12,12,3)", true));
        Target("TargetDuck", new Piece(rubber, "M2 12.4L7.8 13.2C8.6 11.8 8.8 10.4 8.8 9C8.8 5 11.4 2.2 14.8 2.2C18 2.2 20.2 4.6 20.2 7.6C20.2 10 19 11.4 18.2 12.8C20.4 13.8 21.6 15.6 21.6 17.6C21.6 20.8 18.6 22.2 13 22.2C6 22.2 2 19 2 12.4Z"),
            new Piece(Ink.Rage, "M19.8 6L23.6 7.4L19.8 9.6Z"), new Piece(Ink.Print, "O(16.2,6.6,1.1)", true), new Piece(rubber.Darker(.24f), "M8 15.6C11 17.8 15 17.6 17.6 15.4C17.4 18.6 14.6 20 12 19.6C10 19.4 8.4 18 8 15.6Z", true));
    }

    /// <summary>A card with one or more photographs; its name is written by the game into the lower 34.</summary>
    static void Card(Painter painter, SKImage[] photos, SKColor colour)
    {
        var box = SKRect.Create(2, 2, 216, 136);
        painter.Card(box, colour);
        using var light = Draw.Light(110, 56, 96, (colour.Fade(.34f), 0), (colour.Fade(0), 1));
        painter.Canvas.DrawRect(SKRect.Create(2, 2, 216, 133), light);
        for (var i = 0; i < photos.Length; i++)
        {
            var size = photos[i].Width > photos[i].Height ? 140 : 104;      // guns are slim
            Draw.Photo(painter.Canvas, photos[i], SKRect.Create(110 - size / 2 + 50 * (i - (photos.Length - 1) / 2f), 56 - size / 2, size, size));
        }
    }

    /// <summary>A pig of steel with a slot for teeth.</summary>
    static void Bank(Painter painter, SKRect box)
    {
        var skin = new SKColor(0xffd98a86);
        Draw.CutOut(painter.Canvas, box,
            new Piece(skin.Darker(.3f), "R(6,17.2,3.4,4.6)R(15,17.2,3.4,4.6)"),
            new Piece(skin, "M4 8.6L4.4 3.6L8.4 6.2C9.6 5.8 10.8 5.6 12.2 5.6C18 5.6 22 9 22 13C22 17.2 18 20 12.2 20C8.6 20 5.6 18.8 4 16.8H1.2V11.4H2.8C3 10.4 3.4 9.4 4 8.6Z"),
            new Piece(skin.Darker(.24f), "M22 13C22 17.2 18 20 12.2 20C9.6 20 7.4 19.4 5.8 18.4C12 18.8 18.6 16.4 19.4 8.4C21 9.6 22 11.2 22 13Z", true),
            new Piece(skin.Darker(.3f), "M1.2 11.4H3.6V16.8H1.2Z", true), new Piece(Ink.Print, "O(6.4,10.6,1)R(10.6,7.2,6.2,1.2)", true),
            new Piece(Ink.Gold, "M12 1.2C11 1.2 10.6 2 10.8 3C11 4.6 11.4 6.4 11.4 7.6H16C16 6.4 16.4 4.6 16.6 3C16.8 2 16.4 1.2 15.4 1.2C14.8 1.2 14.3 1.6 13.7 1.6C13.1 1.6 12.6 1.2 12 1.2Z"));
    }
}
