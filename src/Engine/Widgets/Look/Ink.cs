using System.Reflection;

namespace Morvane.Engine;

/// <summary>Every colour of the interface; each has one meaning. Templates name them, as in <c>color: HiVis</c>.</summary>
public static class Ink
{
    /// <summary>Behind everything, and the shade under text on the 3D picture.</summary>
    public static readonly Color Void = Color.Parse("080C0E");

    /// <summary>Panels.</summary>
    public static readonly Color Slab = Color.Parse("11181B");

    /// <summary>Cards, wells and the buttons of a screen's frame.</summary>
    public static readonly Color Slate = Color.Parse("1D272B");

    /// <summary>Buttons of second rank, unlit stars, lines.</summary>
    public static readonly Color Steel = Color.Parse("34434A");

    /// <summary>Captions and other quiet text.</summary>
    public static readonly Color Fog = Color.Parse("9DB0B4");

    /// <summary>Text, the player's health, paper.</summary>
    public static readonly Color Bone = Color.Parse("F0E8D4");

    public static readonly Color BoneShade = Color.Parse("CFC4A8");

    /// <summary>Text on paper and on every bright colour.</summary>
    public static readonly Color Print = Color.Parse("171410"), PrintSoft = Color.Parse("5B5344");

    /// <summary>The next step, what is chosen, what an upgrade adds.</summary>
    public static readonly Color HiVis = Color.Parse("D9F23A");

    /// <summary>The two currencies, and buttons that cost them.</summary>
    public static readonly Color Gold = Color.Parse("FFB52E"), Cash = Color.Parse("62DC92");

    /// <summary>Danger, loss and enemies; outside of battle news and sales. The second one on paper.</summary>
    public static readonly Color Blood = Color.Parse("FF4B38"), BloodPrint = Color.Parse("B3200F");

    public static readonly Color Armour = Color.Parse("62C8F5");

    /// <summary>Rage, heat and wear.</summary>
    public static readonly Color Rage = Color.Parse("FF8A2B");

    /// <summary>The foot line of a card and the glow behind a prize.</summary>
    public static readonly Color Tier1 = Color.Parse("A9B4B0"), Tier2 = Armour, Tier3 = Color.Parse("BB93FF"), Tier4 = Color.Parse("FF6FA8");

    static readonly Dictionary<string, Color> named = typeof(Ink).GetFields(BindingFlags.Public | BindingFlags.Static)
        .ToDictionary(field => field.Name, field => (Color)field.GetValue(null)!, StringComparer.OrdinalIgnoreCase);

    /// <summary>Reads a name of this list, or hexadecimal digits.</summary>
    public static bool TryParse(string text, out Color color) =>
        named.TryGetValue(text, out color) || Color.TryParse(text, out color);

    /// <summary>What is written on a ground of this colour.</summary>
    public static Color On(Color ground) => IsDark(ground) ? Bone : Print;

    internal static bool IsDark(Color colour) => colour.R * 0.3f + colour.G * 0.59f + colour.B * 0.11f < 0.4f;

    /// <summary>
    /// The colour of the list that comes nearest to a mark inside a text. Texts are marked in all kinds of red and yellow.
    /// </summary>
    /// <param name="around">Colour of the text around it: dark text lies on paper, where reds are darker.</param>
    public static Color ForText(Color mark, Color around)
    {
        bool onPaper = IsDark(around);
        float most = Math.Max(mark.R, Math.Max(mark.G, mark.B)), least = Math.Min(mark.R, Math.Min(mark.G, mark.B));
        if (most - least < 0.15f)
            return (onPaper ? most > 0.3f ? PrintSoft : Print : most > 0.8f ? Bone : Fog).WithAlpha(around.A);
        float span = most - least;
        float hue = most == mark.R ? (mark.G - mark.B) / span : most == mark.G ? 2 + (mark.B - mark.R) / span : 4 + (mark.R - mark.G) / span;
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
        return nearest.WithAlpha(around.A);
    }
}
