using System.Globalization;

namespace QProject;

/// <summary>Numbers and flags as text in saves. The form does not depend on the language of the computer.</summary>
static class SavedText
{
    static readonly CultureInfo culture = CultureInfo.InvariantCulture;

    public static string Format(int value) => value.ToString(culture);

    public static string Format(long value) => value.ToString(culture);

    /// <summary>At most seven significant digits.</summary>
    public static string Format(float value) => value.ToString("G7", culture);

    public static string Format(bool value) => value ? "True" : "False";

    public static int ParseInt(string text) => int.Parse(text, NumberStyles.Integer, culture);

    public static long ParseLong(string text) => long.Parse(text, NumberStyles.Integer, culture);

    public static float ParseFloat(string text) => float.Parse(text, NumberStyles.Float, culture);

    public static bool ParseFlag(string text) => bool.Parse(text);
}
