using SkiaSharp;

namespace Morvane.Engine;

/// <summary>
/// The game's own typefaces, and those of the system for scripts that they lack. The same Chinese character looks different
/// in Japanese, Korean and both Chinese fonts: the language decides.
/// </summary>
static class Fonts
{
    static readonly Lock gate = new();
    static readonly Typeface[] own = [Load(Face.Head), Load(Face.Label), Load(Face.Body)];
    static readonly Dictionary<(Face, int Character, string Language), Typeface> found = [];
    static readonly Dictionary<(string, int), Typeface> ofSystem = [];

    static Typeface Load(Face face)
    {
        using var file = typeof(Fonts).Assembly.GetManifestResourceStream($"{face}.ttf");
        return new Typeface(SKTypeface.FromStream(file));
    }

    /// <summary>The typeface that has the character; the game's own where none has it.</summary>
    public static Typeface For(Face face, int character)
    {
        if (character < 0x250)
            return own[(int)face];                  // Latin with all its marks
        var key = (face, character, Language.Code);
        lock (gate)
        {
            if (!found.TryGetValue(key, out var typeface))
                found[key] = typeface = own[(int)face].Has(character)
                    ? own[(int)face]
                    : OfSystem(face, character) ?? own[(int)face];
            return typeface;
        }
    }

    static Typeface? OfSystem(Face face, int character)
    {
        var weight = face == Face.Body ? SKFontStyle.Normal : SKFontStyle.Bold;
        var match = SKFontManager.Default.MatchCharacter(null, weight, [Language.Code], character);
        if (match == null)
            return null;
        var key = (match.FamilyName, match.FontWeight);
        if (!ofSystem.TryGetValue(key, out var typeface))
            ofSystem[key] = typeface = new Typeface(match);
        return typeface;
    }
}
