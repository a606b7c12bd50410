using System.Collections;
using System.Globalization;
using System.Text;

namespace GFramework;

public static partial class Utils
{
    /// <summary>Returns true for "1" and for "true" in any case.</summary>
    public static bool ParseAsBool(string? value) => value?.Trim() == "1" || (bool.TryParse(value, out bool result) && result);

    /// <summary>Parses a number, boolean, text or enum value. Returns null for an empty text and for other types.</summary>
    public static object? ParseStringToValue(Type type, string? val) => string.IsNullOrEmpty(val) ? null
        : type == typeof(float) ? float.Parse(val, CultureInfo.InvariantCulture)
        : type == typeof(int) ? int.Parse(val, CultureInfo.InvariantCulture)
        : type == typeof(bool) ? ParseAsBool(val)
        : type == typeof(string) ? val
        : type.IsEnum ? Enum.Parse(type, val)
        : null;

    /// <summary>Writes "1" or "0" for each bit.</summary>
    public static string BitFieldDisplay(BitArray bits) => string.Concat(bits.Cast<bool>().Select(bit => bit ? '1' : '0'));

    /// <summary>Returns one line of code, in which "\n" follows each line of the text.</summary>
    public static string EscapeTextForJavascript(string text)
    {
        using var lines = new StringReader(text);
        var escaped = new StringBuilder();
        while (lines.ReadLine() is { } line)
            escaped.Append(line).Append(@"\n");
        return escaped.ToString();
    }

    public static T[] AppendArray<T>(T[]? array, T element) => [.. array ?? [], element];

    /// <summary>
    /// Whether the arrays have the same length, and each element of the left one occurs in the right one, in any order.
    /// </summary>
    public static bool IsArrayTheSameIgnoreOrder<T>(T[]? left, T[]? right, Func<T, T, bool> compare) =>
        left == null || right == null ? left == right
        : left.Length == right.Length && left.All(one => right.Any(other => compare(one, other)));
}
