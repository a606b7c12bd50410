namespace Morvane.Engine;

/// <summary>
/// Finds word boundaries in Thai text, which has no spaces. It picks the fewest words that cover the text, from a
/// list of the words that the game's texts use.
/// </summary>
static class ThaiWords
{
    const string LeadingVowels = "เแโใไ", ClosingLetters = "ะาำๅๆฯ";
    const int UnknownLetterCost = 10;

    static readonly HashSet<string> words = Load();
    static readonly HashSet<string>.AlternateLookup<ReadOnlySpan<char>> lookup = words.GetAlternateLookup<ReadOnlySpan<char>>();
    static readonly int maxWordLength = words.Max(word => word.Length);

    public static bool IsThai(char character) => character is >= '\u0E01' and <= '\u0E5B';

    /// <summary>Marks the characters that start a word. The run must be all Thai.</summary>
    public static void MarkWordStarts(ReadOnlySpan<char> run, Span<bool> startsWord)
    {
        // cost[i]: the cheapest way to cover the letters before i; from[i]: where its last word begins.
        var cost = new int[run.Length + 1];
        var previousStart = new int[run.Length + 1];
        Array.Fill(cost, int.MaxValue / 2);
        cost[0] = 0;
        for (int start = 0; start < run.Length; start++)
        {
            if (!CanStartWord(run, start))
                continue;
            for (int end = start + 1; end <= Math.Min(run.Length, start + maxWordLength); end++)
            {
                if (end < run.Length && !CanStartWord(run, end))
                    continue;
                int newCost = cost[start] + (lookup.Contains(run[start..end]) ? 1 : UnknownLetterCost * (end - start));
                if (newCost < cost[end])
                    (cost[end], previousStart[end]) = (newCost, start);
            }
        }
        for (int index = run.Length; index > 0; index = previousStart[index])
            if (previousStart[index] > 0)
                startsWord[previousStart[index]] = true;
    }

    static bool CanStartWord(ReadOnlySpan<char> run, int index) => index == 0
        || (!IsMark(run[index]) && !ClosingLetters.Contains(run[index]) && !LeadingVowels.Contains(run[index - 1]));

    /// <summary>Whether it is a vowel or tone mark that is written above or below the preceding letter.</summary>
    static bool IsMark(char character) => character is '\u0E31' or >= '\u0E34' and <= '\u0E3A' or >= '\u0E47' and <= '\u0E4E';

    static HashSet<string> Load()
    {
        using var reader = new StreamReader(typeof(ThaiWords).Assembly.GetManifestResourceStream("ThaiWords.txt")!);
        return [.. reader.ReadToEnd().Split('\n', StringSplitOptions.RemoveEmptyEntries)];
    }
}
