namespace QProject;

/// <summary>A text in every language of the game.</summary>
public sealed class ResourceStringConfig
{
    [Unique] public int id;
    public string English, German, Russian, French, Italian, Japanese, TChinese, SChinese;
    public string Spanish, Thai, Korean, Vietnamese, Portuguese, Turkish, Indonesia;

    /// <summary>The English text in lower case, by which screens find their translation.</summary>
    [NoColumn] public string strKey;

    public string In(Country_Use_Lang language) => language switch
    {
        Country_Use_Lang.DE => German,
        Country_Use_Lang.FR => French,
        Country_Use_Lang.IT => Italian,
        Country_Use_Lang.ES => Spanish,
        Country_Use_Lang.RU => Russian,
        Country_Use_Lang.KR => Korean,
        Country_Use_Lang.JP => Japanese,
        Country_Use_Lang.TH => Thai,
        Country_Use_Lang.VN => Vietnamese,
        Country_Use_Lang.CNS => SChinese,
        Country_Use_Lang.CNT => TChinese,
        Country_Use_Lang.BRA_POR => Portuguese,
        Country_Use_Lang.TUR => Turkish,
        Country_Use_Lang.ID => Indonesia,
        _ => English,
    };

    public void ParseData()
    {
        if (HasLineBreak(English))
        {
            (English, German, Russian) = (UnescapeLineBreaks(English), UnescapeLineBreaks(German), UnescapeLineBreaks(Russian));
            (French, Italian, Japanese) = (UnescapeLineBreaks(French), UnescapeLineBreaks(Italian), UnescapeLineBreaks(Japanese));
            (TChinese, SChinese, Spanish) = (UnescapeLineBreaks(TChinese), UnescapeLineBreaks(SChinese), UnescapeLineBreaks(Spanish));
            (Thai, Korean, Vietnamese) = (UnescapeLineBreaks(Thai), UnescapeLineBreaks(Korean), UnescapeLineBreaks(Vietnamese));
            (Portuguese, Turkish, Indonesia) = (UnescapeLineBreaks(Portuguese), UnescapeLineBreaks(Turkish), UnescapeLineBreaks(Indonesia));
        }
        strKey = English.ToLowerInvariant();
    }

    static bool HasLineBreak(string text) => text.Contains(@"\n", StringComparison.Ordinal);

    /// <summary>Replaces the two characters "\n" by a line break, because a row of a table is a single line.</summary>
    static string UnescapeLineBreaks(string text) => text.Replace(@"\n", "\n", StringComparison.Ordinal);
}
