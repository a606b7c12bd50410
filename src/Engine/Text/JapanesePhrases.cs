namespace Morvane.Engine;

/// <summary>
/// Finds phrase boundaries in Japanese text, which has no spaces. A phrase is a word with the particles that follow it.
/// Boundaries are guessed from changes between scripts, so some are missed.
/// </summary>
static class JapanesePhrases
{
    // の is left out on purpose, because it joins a noun to the next one.
    const string Particles = "はがでとにもへや", Closing = " 。、！？：…";

    public static bool ContainsKana(ReadOnlySpan<char> text) => text.ContainsAnyInRange('\u3041', '\u30FA');

    /// <param name="index">Index of a character at which a line may start.</param>
    public static bool CanStartAt(ReadOnlySpan<char> text, int index)
    {
        char last = text[index - 1], next = text[index];
        if (!IsHiragana(last))
            return Closing.Contains(last) || next is '「' or '『' or '（';
        if (last is 'の' or 'お' or 'ご')
            return false;
        bool isSingle = index > 1 && !IsHiragana(text[index - 2]);
        if (last == 'を' || (isSingle && last == 'は'))
            return true;
        // A single hiragana that is not a particle is part of a word, as in 受け取る.
        return !IsHiragana(next) && (!isSingle || Particles.Contains(last));
    }

    static bool IsHiragana(char character) => character is >= '\u3041' and <= '\u309F';
}
