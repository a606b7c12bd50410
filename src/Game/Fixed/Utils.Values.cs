using System.Collections;
using System.Globalization;
using System.Text;

namespace GFramework;

public static partial class Utils
{
    /// <summary>"1" and "true" in any case.</summary>
    public static bool ParseAsBool(string? value) => value?.Trim() == "1" || (bool.TryParse(value, out bool result) && result);

    /// <summary>A number, truth value, text or member of an enumeration; null for an empty text and other types.</summary>
    public static object? ParseStringToValue(Type type, string? val) => string.IsNullOrEmpty(val) ? null
        : type == typeof(float) ? float.Parse(val, CultureInfo.InvariantCulture)
        : type == typeof(int) ? int.Parse(val, CultureInfo.InvariantCulture)
        : type == typeof(bool) ? ParseAsBool(val)
        : type == typeof(string) ? val
        : type.IsEnum ? Enum.Parse(type, val)
        : null;

    /// <summary>One "1" or "0" a bit.</summary>
    public static string BitFieldDisplay(BitArray bits) => string.Concat(bits.Cast<bool>().Select(bit => bit ? '1' : '0'));

    /// <summary>One line of code: "\n" stands behind each line of the text.</summary>
    public static string EscapeTextForJavascript(string text)
    {
        using var lines = new StringReader(text);
        var escaped = new StringBuilder();
        while (lines.ReadLine() is { } line)
            escaped.Append(line).Append(@"\n");
        return escaped.ToString();
    }

    public static T[] AppendArray<T>(T[]? array, T element) => [.. array ?? [], element];

    /// <summary>Whether each element of the left has an equal on the right, in any order; repetitions are not counted.</summary>
    public static bool IsArrayTheSameIgnoreOrder<T>(T[]? left, T[]? right, Func<T, T, bool> compare) =>
        left == null || right == null ? left == right
        : left.Length == right.Length && left.All(one => right.Any(other => compare(one, other)));
}
