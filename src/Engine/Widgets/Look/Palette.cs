using System.Reflection;

namespace Morvane.Engine;

/// <summary>The colours of the interface, each with one meaning. Templates use their names, as in <c>color: HiVis</c>.</summary>
public static class Palette
{
    /// <summary>The background behind everything, and outlines and shadows of text over the 3D scene.</summary>
    public static readonly Color Void = Color.Parse("080C0E");

    /// <summary>Panels.</summary>
    public static readonly Color Slab = Color.Parse("11181B");

    /// <summary>Cards, inset areas, and the buttons at the edges of a screen.</summary>
    public static readonly Color Slate = Color.Parse("1D272B");

    /// <summary>Secondary buttons, unlit stars, lines.</summary>
    public static readonly Color Steel = Color.Parse("34434A");

    /// <summary>Captions and other secondary text.</summary>
    public static readonly Color Fog = Color.Parse("9DB0B4");

    /// <summary>Text, the player's health, paper.</summary>
    public static readonly Color Bone = Color.Parse("F0E8D4");

    public static readonly Color BoneShade = Color.Parse("CFC4A8");

    /// <summary>Text on paper and on every bright colour.</summary>
    public static readonly Color Print = Color.Parse("171410"), PrintSoft = Color.Parse("5B5344");

    /// <summary>Highlight: the next step, what is selected, what an upgrade adds.</summary>
    public static readonly Color HiVis = Color.Parse("D9F23A");

    /// <summary>The two currencies, and buttons that cost them.</summary>
    public static readonly Color Gold = Color.Parse("FFB52E"), Cash = Color.Parse("62DC92");

    /// <summary>Danger, loss and enemies; outside battles also notifications and sales. BloodPrint is for paper.</summary>
    public static readonly Color Blood = Color.Parse("FF4B38"), BloodPrint = Color.Parse("B3200F");

    public static readonly Color Armour = Color.Parse("62C8F5");

    /// <summary>Rage, heat and wear.</summary>
    public static readonly Color Rage = Color.Parse("FF8A2B");

    /// <summary>The tiers: the line at the bottom of a card, and the glow behind a prize.</summary>
    public static readonly Color Tier1 = Color.Parse("A9B4B0"), Tier2 = Armour, Tier3 = Color.Parse("BB93FF"), Tier4 = Color.Parse("FF6FA8");

    static readonly Dictionary<string, Color> named = typeof(Palette).GetFields(BindingFlags.Public | BindingFlags.Static)
        .ToDictionary(field => field.Name, field => (Color)field.GetValue(null)!, StringComparer.OrdinalIgnoreCase);

    /// <summary>Parses a name from this list, or hexadecimal digits.</summary>
    public static bool TryParse(string text, out Color color) =>
        named.TryGetValue(text, out color) || Color.TryParse(text, out color);

    /// <summary>Returns the text colour for a background of this colour.</summary>
    public static Color GetTextColour(Color background) => IsDark(background) ? Bone : Print;

    internal static bool IsDark(Color colour) => colour.R * 0.3f + colour.G * 0.59f + colour.B * 0.11f < 0.4f;

    /// <summary>
    /// Returns the colour from this list that is closest to a colour tag, because texts use many shades of red and yellow.
    /// </summary>
    /// <param name="textColour">Colour of the surrounding text. Dark text is on paper, where reds are darker.</param>
    public static Color GetTagColour(Color tagColour, Color textColour)
    {
        bool onPaper = IsDark(textColour);
        float max = Math.Max(tagColour.R, Math.Max(tagColour.G, tagColour.B)), min = Math.Min(tagColour.R, Math.Min(tagColour.G, tagColour.B));
        if (max - min < 0.15f)
            return (onPaper ? max > 0.3f ? PrintSoft : Print : max > 0.8f ? Bone : Fog).WithAlpha(textColour.A);
        float span = max - min;
        float hue = max == tagColour.R ? (tagColour.G - tagColour.B) / span
            : max == tagColour.G ? 2 + (tagColour.B - tagColour.R) / span
            : 4 + (tagColour.R - tagColour.G) / span;
        var nearest = ((hue * 60 + 360) % 360) switch
        {
            < 14 or >= 345 => onPaper ? BloodPrint : Blood,
            < 36 => Rage,
            < 66 => Gold,
            < 80 => onPaper ? Print : HiVis,
            < 175 => Cash,
            < 235 => Armour,
            < 290 => Tier3,
            _ => Tier4,
        };
        return nearest.WithAlpha(textColour.A);
    }
}
