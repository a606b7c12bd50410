namespace Morvane.Engine;

/// <summary>Finds the positions at which text may wrap.</summary>
static class LineBreaks
{
    const string NeverFirst = "。、！？）」』】〉》・ーぁぃぅぇぉっゃゅょァィゥェォッャュョ，．：；!?)]}%,.:;…”’";
    const string NeverLast = "（「『【〈《([{“‘";

    /// <summary>Marks the characters with which a new line may start.</summary>
    public static void MarkLineStarts(ReadOnlySpan<char> text, Span<bool> canStartLine)
    {
        for (int i = 0; i < text.Length; i++)
        {
            canStartLine[i] = i > 0 && CanBreakBetween(text[i - 1], text[i]);
            int end = i;
            while (end < text.Length && ThaiWords.IsThai(text[end]))
                end++;
            if (end == i)
                continue;
            ThaiWords.MarkWordStarts(text[i..end], canStartLine[i..end]);
            i = end - 1;
        }
    }

    static bool CanBreakBetween(char last, char next)
    {
        if (next is ' ' or '\u200B' or '\u00A0' || last == '\u00A0' || char.IsLowSurrogate(next))
            return false;
        if (last is ' ' or '\u200B')
            return true;
        if (last is '-' or '/')
            return char.IsLetter(next);
        // Chinese and Japanese break between any two characters, Korean only at spaces.
        return (IsIdeograph(last) || IsIdeograph(next)) && !NeverFirst.Contains(next) && !NeverLast.Contains(last);
    }

    static bool IsIdeograph(char character) =>
        character is >= '\u2E80' and < '\uA000' or >= '\uF900' and < '\uFB00' or >= '\uFF00' and < '\uFFF0';
}
