using System.Globalization;

namespace Morvane.Engine;

/// <summary>The language of the interface: it decides which font a character comes from, how lines break and which text an id stands for.</summary>
public static class Language
{
    sealed class State
    {
        public string Code = "en";
        public Func<int, string?>? Texts;
        public int Version;
    }

    static readonly PerRun<State> state = new(() => new State());

    /// <summary>Such as "en", "de", "ja", "zh-Hans" or "zh-Hant".</summary>
    public static string Code
    {
        get => state.Value.Code;
        set
        {
            state.Value.Code = value;
            state.Value.Version++;
        }
    }

    /// <summary>Finds the text of an id in the current language; null when there is none. The game sets it.</summary>
    public static Func<int, string?>? Texts
    {
        get => state.Value.Texts;
        set
        {
            state.Value.Texts = value;
            state.Value.Version++;
        }
    }

    /// <summary>The text as this language writes it in capitals, whatever language the machine speaks.</summary>
    public static string Capitals(string text) =>
        (Code == "tr" ? text.Replace('i', 'İ') : text).Replace('ı', 'I').Replace("ß", "SS", StringComparison.Ordinal).ToUpperInvariant();

    static readonly NumberFormatInfo points = new() { NumberGroupSeparator = ".", NumberDecimalSeparator = "," },
        blanks = new() { NumberGroupSeparator = "\u00A0", NumberDecimalSeparator = "," };

    /// <summary>What parts thousands and begins decimals: in many languages 12,500 is twelve and a half.</summary>
    public static NumberFormatInfo Numbers => Code switch
    {
        "de" or "es" or "id" or "it" or "pt" or "tr" or "vi" => points,
        "fr" or "ru" => blanks,
        _ => NumberFormatInfo.InvariantInfo,
    };

    /// <summary>A whole number with its thousands parted as this language does it.</summary>
    public static string Number(int number) => number.ToString("N0", Numbers);

    /// <summary>The text of an id, or the other one where there is no id or nobody to ask.</summary>
    internal static string Find(int id, string other) => id != 0 && Texts is { } find ? find(id) ?? $"E:{id}" : other;

    /// <summary>For widgets with a setting TextId: players would read the number of a text that does not exist.</summary>
    internal static void Check(int id, Action<string, string> report)
    {
        if (id != 0 && Texts is { } find && find(id) == null)
            report("TextId", $"there is no text {id}");
    }

    /// <summary>Rises when language or texts change: labels with an id read it anew.</summary>
    internal static int Version => state.Value.Version;
}
