using System.Globalization;

namespace Morvane.Engine;

/// <summary>
/// The language of the user interface. It determines system fonts, capitals, number formats, and the text of each id.
/// </summary>
public static class Language
{
    sealed class State
    {
        public string Code = "en";
        public Func<int, string?>? TextLookup;
        public int Version;
    }

    static readonly PerRun<State> state = new(() => new State());

    /// <summary>Code of the language, such as "en", "de", "ja", "zh-Hans" or "zh-Hant".</summary>
    public static string Code
    {
        get => state.Value.Code;
        set
        {
            state.Value.Code = value;
            state.Value.Version++;
        }
    }

    /// <summary>Returns the text of an id in the current language, or null if there is none. Set by the game.</summary>
    public static Func<int, string?>? TextLookup
    {
        get => state.Value.TextLookup;
        set
        {
            state.Value.TextLookup = value;
            state.Value.Version++;
        }
    }

    /// <summary>Converts a text to capitals by the rules of this language, independent of the system's language.</summary>
    public static string ToUpper(string text) =>
        (Code == "tr" ? text.Replace('i', 'İ') : text).Replace('ı', 'I').Replace("ß", "SS", StringComparison.Ordinal).ToUpperInvariant();

    static readonly NumberFormatInfo dotSeparators = new() { NumberGroupSeparator = ".", NumberDecimalSeparator = "," },
        spaceSeparators = new() { NumberGroupSeparator = "\u00A0", NumberDecimalSeparator = "," };

    /// <summary>The separators for thousands and decimals. In many languages 12,500 means twelve and a half.</summary>
    public static NumberFormatInfo NumberFormat => Code switch
    {
        "de" or "es" or "id" or "it" or "pt" or "tr" or "vi" => dotSeparators,
        "fr" or "ru" => spaceSeparators,
        _ => NumberFormatInfo.InvariantInfo,
    };

    /// <summary>Formats an integer with this language's thousands separator.</summary>
    public static string FormatNumber(int number) => number.ToString("N0", NumberFormat);

    /// <summary>
    /// Returns the text of an id, or "E:" and the id if it has none. Returns the fallback if the id is 0 or
    /// <see cref="TextLookup"/> is not set.
    /// </summary>
    internal static string GetText(int id, string fallback) => id != 0 && TextLookup is { } lookup ? lookup(id) ?? $"E:{id}" : fallback;

    /// <summary>
    /// Reports a TextId that has no text, because players would see the number instead. For widgets with that setting.
    /// </summary>
    internal static void Check(int id, Action<string, string> report)
    {
        if (id != 0 && TextLookup is { } lookup && lookup(id) == null)
            report("TextId", $"there is no text {id}");
    }

    /// <summary>Increases when the language or the texts change, so that labels with an id reload their text.</summary>
    internal static int Version => state.Value.Version;
}
