using System.Globalization;

namespace QProject;

public static partial class QUtil
{
    /// <summary>A text in the player's language; "E:" and the number when there is no such text.</summary>
    public static string GetString(int idString) =>
        FindText(idString)?.In(QSystem.instance.langUseByCountry) ?? $"E:{idString}";

    /// <summary>The same in English, for reports.</summary>
    public static string GetLogString(int idString) => FindText(idString)?.English ?? $"E:{idString}";

    /// <summary>A text whose gaps {0}, {1} … are filled, numbers with their separators.</summary>
    public static string ParseString(int strId, params object?[] myParams) => string.Format(CultureInfo.InvariantCulture, GetString(strId),
        Array.ConvertAll(myParams, static value => value is int number ? GetStringFormatNum(number) : value));

    /// <summary>The translation of an English text.</summary>
    public static string GetString(string str, bool forceLang = false) =>
        ConfigManager.instance.configLocalizeStatic.GetCurLocalizeText(str, forceLang);

    static ResourceStringConfig? FindText(int id) =>
        ConfigManager.instance.configResourceString.GetConfigByID(id)
        ?? ConfigManager.instance.configResourceString_CDN.GetConfigByID(id);

    /// <summary>The text of a label that a template gives by its number: those of the screens have a table of their own.</summary>
    public static string GetLabelText(int id) => GetLabelText(id, QSystem.instance.langUseByCountry);

    public static string GetLabelText(int id, Country_Use_Lang language) =>
        (FindText(id) ?? ConfigManager.instance.configLocalizeStatic.GetConfigByID(id))?.In(language) ?? $"E:{id}";
}
