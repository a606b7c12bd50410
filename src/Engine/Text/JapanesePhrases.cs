namespace Morvane.Engine;

/// <summary>
/// Finds the phrases of Japanese, which has no spaces between them: a word and the particles behind it. The change from one
/// script to another tells where they begin, so a few stay together that need not.
/// </summary>
static class JapanesePhrases
{
    // の is not among them: it ties a noun to the next one.
    const string Particles = "はがでとにもへや", Closing = " 。、！？：…";

    public static bool AreIn(ReadOnlySpan<char> text) => text.ContainsAnyInRange('\u3041', '\u30FA');

    /// <param name="place">One at which a line may begin.</param>
    public static bool BeginAt(ReadOnlySpan<char> text, int place)
    {
        char last = text[place - 1], next = text[place];
        if (!IsHiragana(last))
            return Closing.Contains(last) || next is '「' or '『' or '（';
        if (last is 'の' or 'お' or 'ご')
            return false;
        bool isSingle = place > 1 && !IsHiragana(text[place - 2]);
        if (last == 'を' || (isSingle && last == 'は'))
            return true;
        // A single letter that is no particle belongs into a word, as in 受け取る.
        return !IsHiragana(next) && (!isSingle || Particles.Contains(last));
    }

    static bool IsHiragana(char letter) => letter is >= '\u3041' and <= '\u309F';
}
