using System.Runtime.InteropServices;
using Buffer = HarfBuzzSharp.Buffer;

namespace Morvane.Engine;

/// <summary>A single glyph. Lengths are fractions of the font size.</summary>
/// <param name="CharacterIndex">Index of its character in the plain text.</param>
/// <param name="Colour">0 for the text's own colour, else the number of a tagged one, counted from 1.</param>
/// <param name="CanStartLine">Whether a new line may start with it.</param>
/// <param name="SplitsPhrase">Whether a line break before it would split a phrase.</param>
readonly record struct ShapedGlyph(Typeface Typeface, ushort Id, float Advance, float OffsetX, float OffsetY, int CharacterIndex,
    byte Colour, bool CanStartLine, bool SplitsPhrase, GlyphKind Kind);

enum GlyphKind : byte { Ink, Space, LineEnd }

/// <summary>A line of text: its first glyph, the end (exclusive), and its width as a fraction of the font size.</summary>
readonly record struct TextLine(int First, int End, float Width);

/// <summary>
/// A text converted to glyphs, independent of font size and line width. Shaping is expensive, so recent texts are cached.
/// </summary>
sealed class ShapedText
{
    const int MaxCached = 1000;

    /// <summary>
    /// Last lines shorter than this look stranded. In multiples of the font size,
    /// which is the width of a Japanese character.
    /// </summary>
    const float MinLastLineWidth = 3.5f;

    readonly record struct Key(string Text, Face Face, bool Caps, bool Plain, string Language);

    sealed class Cache
    {
        public Dictionary<Key, ShapedText> Recent = [], Older = [];
    }

    static readonly PerRun<Cache> cache = new(() => new Cache());

    readonly List<ShapedGlyph> glyphs = [];
    readonly List<Color> colours = [];

    public IReadOnlyList<Color> Colours => colours;

    public int Count => glyphs.Count;

    /// <summary>Whether the text has phrases that line breaks should not split if possible.</summary>
    public bool HasPhrases { get; }

    /// <summary>Number of characters without markup.</summary>
    public int CharacterCount { get; private set; }

    public ShapedGlyph this[int index] => glyphs[index];

    /// <param name="plain">Whether brackets are text instead of colour tags.</param>
    public static ShapedText Of(string text, Face face, bool caps, bool plain = false)
    {
        var cached = cache.Value;
        var key = new Key(text, face, caps, plain, Language.Code);
        if (cached.Recent.TryGetValue(key, out var shaped))
            return shaped;
        if (!cached.Older.TryGetValue(key, out shaped))
            shaped = new ShapedText(text, face, caps, plain);
        if (cached.Recent.Count >= MaxCached)
            (cached.Older, cached.Recent) = (cached.Recent, []);
        return cached.Recent[key] = shaped;
    }

    ShapedText(string text, Face face, bool caps, bool plain)
    {
        var characters = new List<char>(text.Length);
        var colourNumbers = new List<byte>(text.Length);
        Markup.Read(text, caps, plain, characters, colourNumbers, colours);
        CharacterCount = characters.Count;
        var plainText = CollectionsMarshal.AsSpan(characters);
        Span<bool> canStartLine = plainText.Length <= 256 ? stackalloc bool[plainText.Length] : new bool[plainText.Length];
        canStartLine.Clear();
        LineBreaks.MarkLineStarts(plainText, canStartLine);
        HasPhrases = JapanesePhrases.ContainsKana(plainText);

        using var buffer = new Buffer();
        for (int start = 0; start < plainText.Length;)
        {
            if (plainText[start] == '\n')
            {
                glyphs.Add(default(ShapedGlyph) with { CharacterIndex = start++, Kind = GlyphKind.LineEnd });
                continue;
            }
            var typeface = Fonts.FindTypeface(face, CharacterAt(plainText, start));
            int end = start + 1;
            while (end < plainText.Length && plainText[end] != '\n' && BelongsTo(typeface, face, plainText, end))
                end++;
            Shape(buffer, plainText, start, end, typeface, colourNumbers, canStartLine);
            start = end;
        }
    }

    static bool BelongsTo(Typeface typeface, Face face, ReadOnlySpan<char> text, int index) =>
        text[index] == ' ' || char.IsLowSurrogate(text[index]) || ReferenceEquals(Fonts.FindTypeface(face, CharacterAt(text, index)), typeface);

    static int CharacterAt(ReadOnlySpan<char> text, int index) =>
        char.IsHighSurrogate(text[index]) && index + 1 < text.Length && char.IsLowSurrogate(text[index + 1])
            ? char.ConvertToUtf32(text[index], text[index + 1])
            : text[index];

    void Shape(Buffer buffer, ReadOnlySpan<char> text, int start, int end, Typeface typeface, List<byte> colourNumbers, ReadOnlySpan<bool> canStartLine)
    {
        buffer.ClearContents();
        buffer.AddUtf16(text[start..end]);
        buffer.GuessSegmentProperties();
        typeface.ShapingFont.Shape(buffer);
        var infos = buffer.GetGlyphInfoSpan();
        var positions = buffer.GetGlyphPositionSpan();
        for (int i = 0; i < infos.Length; i++)
        {
            int characterIndex = start + (int)infos[i].Cluster;
            bool isFirst = i == 0 || infos[i].Cluster != infos[i - 1].Cluster;
            var kind = text[characterIndex] is ' ' or '\u200B' ? GlyphKind.Space : GlyphKind.Ink;
            glyphs.Add(new ShapedGlyph(typeface, (ushort)infos[i].Codepoint, positions[i].XAdvance / Typeface.Em,
                positions[i].XOffset / Typeface.Em, positions[i].YOffset / Typeface.Em, characterIndex, colourNumbers[characterIndex],
                isFirst && canStartLine[characterIndex],
                HasPhrases && canStartLine[characterIndex] && !JapanesePhrases.CanStartAt(text, characterIndex), kind));
        }
    }

    /// <summary>Breaks the text into lines.</summary>
    /// <param name="width">Maximum line width in multiples of the font size.</param>
    /// <param name="splitPhrases">Whether to fill the lines even if that splits phrases.</param>
    /// <returns>False if a word had to be split.</returns>
    public bool BreakIntoLines(float width, float letterSpacing, List<TextLine> lines, bool splitPhrases = false)
    {
        bool hasWholeWords = true;
        int first = 0, breakAt = 0, phraseAt = 0;
        float length = 0;
        lines.Clear();
        for (int i = 0; i < glyphs.Count; i++)
        {
            var glyph = glyphs[i];
            if (glyph.Kind == GlyphKind.LineEnd)
            {
                lines.Add(CreateLine(first, i, letterSpacing));
                BalanceLastLine(width, letterSpacing, lines);
                (first, breakAt, length) = (i + 1, i + 1, 0);
                continue;
            }
            if (glyph.CanStartLine)
                breakAt = i;
            if (glyph.CanStartLine && (splitPhrases || !glyph.SplitsPhrase))
                phraseAt = i;
            length += glyph.Advance;
            if (length > width && glyph.Kind == GlyphKind.Ink && i > first)
            {
                int end = phraseAt > first ? phraseAt : breakAt > first ? breakAt : i;
                hasWholeWords &= breakAt > first;
                lines.Add(CreateLine(first, end, letterSpacing));
                (first, breakAt, length) = (end, end, 0);
                i = end - 1;
                continue;
            }
            length += glyph.Advance > 0 ? letterSpacing : 0;
        }
        lines.Add(CreateLine(first, glyphs.Count, letterSpacing));
        BalanceLastLine(width, letterSpacing, lines);
        return hasWholeWords;
    }

    /// <summary>Moves a phrase from the line before into the last line of a paragraph if that is very short.</summary>
    void BalanceLastLine(float width, float letterSpacing, List<TextLine> lines)
    {
        if (!HasPhrases || lines.Count < 2 || lines[^1] is not { Width: < MinLastLineWidth } last || glyphs[last.First - 1].Kind == GlyphKind.LineEnd)
            return;
        int start = last.First - 1, first = lines[^2].First;
        while (start > first && (!glyphs[start].CanStartLine || glyphs[start].SplitsPhrase))
            start--;
        var longerLine = CreateLine(start, last.End, letterSpacing);
        if (start > first && longerLine.Width <= width)
            (lines[^2], lines[^1]) = (CreateLine(first, start, letterSpacing), longerLine);
    }

    TextLine CreateLine(int first, int end, float letterSpacing)
    {
        while (end > first && glyphs[end - 1].Kind == GlyphKind.Space)
            end--;
        float width = 0;
        for (int i = first; i < end; i++)
            width += glyphs[i].Advance + (glyphs[i].Advance > 0 && i < end - 1 ? letterSpacing : 0);
        return new TextLine(first, end, width);
    }
}
