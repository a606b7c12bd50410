using SkiaSharp;

namespace Morvane.Pictures;

/// <summary>White icons that the game tints: boosts, ammunition, currencies, buttons.</summary>
static class Symbols
{
    public static void AddTo(SpriteBuilder album)
    {
        // In white, because buttons in the colour of a currency show its icon in dark print.
        album.AddGlyph("Icon_Gold0", "symbols", "gold", 32, "Gold");
        album.AddGlyph("Icon_Money0", "symbols", "cash", 32, "Cash");

        var boosts = new (string Name, string Glyph, string? Mark)[]
        {
            ("InfiBullet", "endless", null), ("NoReload", "magazine", null), ("50Dam", "damage", null), ("30Firerate", "firerate", null),
            ("DoubleCash", "cash", "x2"), ("DoubleExp", "chevrons", "x2"), ("DoubleFatal", "skull", "x2"), ("NeverRepair", "wrench", null),
            ("ItemGra", "grenade", null), ("ItemAID", "aid", null)
        };
        foreach (var (name, glyph, mark) in boosts)
        {
            album.AddGlyph(name, "symbols", glyph, 64, mark: mark);
            void DrawDisabled(Painter painter) => Draw.Glyph(painter, glyph, SKRect.Create(64, 64), SKColors.White.Fade(.38f), mark);
            album.Add(name + "_disable", "symbols", 64, 64, DrawDisabled, tint: "Fog");
        }
        album.AddGlyph("HealthRestore", "symbols", "revive", 64, "Blood");
        album.AddGlyph("skin_part", "symbols", "puzzle", 48, "Bone");
        album.AddGlyph("IconStarAvailable", "symbols", "star", 32, "Gold");
        album.AddGlyph("IconStarInvisible", "symbols", "star", 32, "Steel");
        album.AddGlyph("games_controller", "symbols", "controller", 40, "Bone");
        album.AddGlyph("games_controller_grey", "symbols", "controller", 40, "Steel");
        album.Add("Empty", "symbols", 4, 4, _ => { });  // shows nothing
        album.Add("E", "symbols", 4, 4, _ => { });  // empty layer of a rank badge
        album.Add("123", "symbols", 4, 4, _ => { });  // for hints without an image

        foreach (var (name, glyph) in new[]
        {
            ("AbilityFire", "rage"), ("AbilityIce", "ice"), ("AbilityLightning", "lightning"),
            ("AmmoPistol", "bullet"), ("AmmoRifle", "round"), ("AmmoShell", "shell"),
            ("AmmoGrenade", "launcher"), ("AmmoFuel", "fuel"), ("AmmoBattery", "battery"), ("AmmoSonic", "sonic"), ("AmmoArrow", "arrow")
        })
            album.AddGlyph(name, "symbols", glyph, 48);

        foreach (var glyph in Icons.Names.Except(["zombie"]))
            album.AddGlyph("i_" + glyph, "icons", glyph, 32);
    }
}
