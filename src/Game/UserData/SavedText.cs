using System.Globalization;

namespace QProject;

/// <summary>Numbers and flags as text in saves. The form does not depend on the language of the computer.</summary>
static class SavedText
{
    static readonly CultureInfo culture = CultureInfo.InvariantCulture;

    public static string Of(int value) => value.ToString(culture);

    public static string Of(long value) => value.ToString(culture);

    /// <summary>At most seven significant digits.</summary>
    public static string Of(float value) => value.ToString("G7", culture);

    public static string Of(bool value) => value ? "True" : "False";

    public static int Int(string text) => int.Parse(text, NumberStyles.Integer, culture);

    public static long Long(string text) => long.Parse(text, NumberStyles.Integer, culture);

    public static float Float(string text) => float.Parse(text, NumberStyles.Float, culture);

    public static bool Flag(string text) => bool.Parse(text);
}
