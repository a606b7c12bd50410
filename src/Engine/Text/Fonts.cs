using SkiaSharp;

namespace Morvane.Engine;

/// <summary>
/// The game's own fonts, and system fonts for scripts that they lack. The language selects the system font, because the same
/// Chinese character looks different in Japanese, Korean and both Chinese fonts.
/// </summary>
static class Fonts
{
    static readonly Lock cacheLock = new();
    static readonly Typeface[] gameTypefaces = [Load(Face.Head), Load(Face.Label), Load(Face.Body)];
    static readonly Dictionary<(Face, int Character, string Language), Typeface> typefaceCache = [];
    static readonly Dictionary<(string, int), Typeface> systemTypefaces = [];

    static Typeface Load(Face face)
    {
        using var file = typeof(Fonts).Assembly.GetManifestResourceStream($"{face}.ttf");
        return new Typeface(SKTypeface.FromStream(file));
    }

    /// <summary>Returns a typeface that contains the character, or the game's own if there is none.</summary>
    public static Typeface FindTypeface(Face face, int character)
    {
        if (character < 0x250)
            return gameTypefaces[(int)face];                  // Latin, including accented letters
        var key = (face, character, Language.Code);
        lock (cacheLock)
        {
            if (!typefaceCache.TryGetValue(key, out var typeface))
                typefaceCache[key] = typeface = gameTypefaces[(int)face].HasGlyph(character)
                    ? gameTypefaces[(int)face]
                    : FindSystemTypeface(face, character) ?? gameTypefaces[(int)face];
            return typeface;
        }
    }

    static Typeface? FindSystemTypeface(Face face, int character)
    {
        var weight = face == Face.Body ? SKFontStyle.Normal : SKFontStyle.Bold;
        var match = SKFontManager.Default.MatchCharacter(null, weight, [Language.Code], character);
        if (match == null)
            return null;
        var key = (match.FamilyName, match.FontWeight);
        if (!systemTypefaces.TryGetValue(key, out var typeface))
            systemTypefaces[key] = typeface = new Typeface(match);
        return typeface;
    }
}
