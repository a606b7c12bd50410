using System.Globalization;

namespace QProject;

/// <summary>
/// Static helpers for all subsystems: texts in the player's language, formats for numbers and times, pictures, the hit
/// tests of shots, and others. The names of the files tell what they contain.
/// </summary>
public static partial class QUtil
{
    /// <summary>Returns a text in the player's language; "E:" and the id if there is no such text.</summary>
    public static string GetString(int idString) => FindText(idString)?.In(Game.langUseByCountry) ?? $"E:{idString}";

    /// <summary>Returns a text in English, for reports.</summary>
    public static string GetLogString(int idString) => FindText(idString)?.English ?? $"E:{idString}";

    /// <summary>Returns a text with its placeholders {0}, {1} … filled in. Integers get thousands separators.</summary>
    public static string ParseString(int textId, params object?[] myParams) => string.Format(CultureInfo.InvariantCulture, GetString(textId),
        Array.ConvertAll(myParams, static value => value is int number ? GetStringFormatNum(number) : value));

    /// <summary>Returns the translation of an English text.</summary>
    public static string GetString(string str, bool forceLang = false) =>
        Tables.configLocalizeStatic.GetCurLocalizeText(str, forceLang);

    internal static ResourceStringConfig? FindText(int id)
    {
        if (id == TextId.EventName)
            id = EventStatics.NameTextId;
        return Tables.configResourceString.GetConfigByID(id)
            ?? Tables.configLocalizeStatic.GetConfigByID(id)
            ?? Tables.configResourceString_CDN.GetConfigByID(id);
    }
}
