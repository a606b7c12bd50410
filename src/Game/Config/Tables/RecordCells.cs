using System.Globalization;
using System.Numerics;
using System.Reflection;
using System.Runtime.CompilerServices;

namespace GFramework;

/// <summary>
/// Reads the cells of a line from left to right, each with the type of its field. Short plain numbers, which are nearly all,
/// are parsed in a single pass; other formats take a slower path.
/// </summary>
ref struct RecordCells(ReadOnlySpan<char> line, RecordColumn[] columns, string?[] previousTexts)
{
    const NumberStyles WholeNumberStyle = NumberStyles.Number;

    /// <summary>Maximum number of characters for the fast path. So many digits always fit into an integer.</summary>
    const int MaxFastLength = 9;

    // Allows a space between sign and digits.
    static readonly NumberFormatInfo numbers = new() { NumberNegativePattern = 2 };
    static readonly float[] powersOfTen = [1, 1e1f, 1e2f, 1e3f, 1e4f, 1e5f, 1e6f, 1e7f, 1e8f];

    ReadOnlySpan<char> remaining = line;

    /// <summary>The column that was read last.</summary>
    public int Column { get; private set; } = -1;

    readonly bool IsLast => Column == columns.Length - 1;

    /// <summary>Returns the method that reads a type.</summary>
    public static MethodInfo GetReadMethod(Type type)
    {
        if (type == typeof(string))
            return typeof(RecordCells).GetMethod(nameof(ReadText))!;
        if (type == typeof(float))
            return typeof(RecordCells).GetMethod(nameof(ReadFloat))!;
        if (type == typeof(bool))
            return typeof(RecordCells).GetMethod(nameof(ReadBoolean))!;
        string name = type.IsEnum ? nameof(ReadEnum) : nameof(ReadInteger);
        return typeof(RecordCells).GetMethod(name)!.MakeGenericMethod(type);
    }

    [MethodImpl(MethodImplOptions.NoInlining)]
    public string ReadText()
    {
        Column++;
        var cell = ReadCell();
        if (cell.IsEmpty)
            return "";
        // Many columns repeat the text of the row above, so its string is reused.
        if (previousTexts[Column] is { } above && cell.SequenceEqual(above))
            return above;
        return previousTexts[Column] = cell.ToString();
    }

    [MethodImpl(MethodImplOptions.NoInlining)]
    public T ReadInteger<T>() where T : struct, IBinaryInteger<T>, IMinMaxValue<T>
    {
        Column++;
        int signLength = remaining.Length > 0 && remaining[0] == '-' ? 1 : 0;
        int value = 0, position = signLength;
        while (position < remaining.Length && position < MaxFastLength && (uint)(remaining[position] - '0') <= 9)
            value = value * 10 + remaining[position++] - '0';
        if (position > signLength && IsCellEnd(position))
        {
            if (signLength == 1)
                value = -value;
            var result = T.CreateSaturating(value);
            if (int.CreateSaturating(result) == value)
            {
                SkipCell(position);
                return result;
            }
        }
        var cell = ReadCell();
        if (cell.IsWhiteSpace())
            return Blank<T>();
        return T.TryParse(cell, WholeNumberStyle, numbers, out var number)
            ? number
            : throw new FormatException($"'{cell}' is no whole number from {T.MinValue} to {T.MaxValue}");
    }

    [MethodImpl(MethodImplOptions.NoInlining)]
    public float ReadFloat()
    {
        Column++;
        int signLength = remaining.Length > 0 && remaining[0] == '-' ? 1 : 0;
        int digits = 0, position = signLength, point = -1;
        for (; position < remaining.Length && position < MaxFastLength; position++)
        {
            if (remaining[position] == '.' && point < 0)
                point = position;
            else if ((uint)(remaining[position] - '0') <= 9)
                digits = digits * 10 + remaining[position] - '0';
            else
                break;
        }
        // Up to this size both numbers are exact, so their quotient is rounded correctly.
        if (position > signLength + (point < 0 ? 0 : 1) && digits < 1 << 24 && IsCellEnd(position))
        {
            float value = point < 0 ? digits : digits / powersOfTen[position - point - 1];
            SkipCell(position);
            return signLength == 1 ? -value : value;
        }
        var cell = ReadCell();
        if (cell.IsWhiteSpace())
            return Blank<float>();
        return float.TryParse(cell, NumberStyles.Number, numbers, out float number) && float.IsFinite(number)
            ? number
            : throw new FormatException($"'{cell}' is no number");
    }

    [MethodImpl(MethodImplOptions.NoInlining)]
    public bool ReadBoolean()
    {
        Column++;
        var cell = ReadCell().Trim();
        if (cell.IsEmpty)
            return Blank<bool>();
        if (cell is "1" || cell.Equals("true", StringComparison.OrdinalIgnoreCase))
            return true;
        if (cell is "0" || cell.Equals("false", StringComparison.OrdinalIgnoreCase))
            return false;
        throw new FormatException($"'{cell}' is neither True nor False");
    }

    [MethodImpl(MethodImplOptions.NoInlining)]
    public T ReadEnum<T>() where T : struct, Enum
    {
        Column++;
        var cell = ReadCell().Trim();
        if (cell.IsEmpty)
            return Blank<T>();
        return !cell.Contains(',') && Enum.TryParse(cell, ignoreCase: true, out T member)
            ? member
            : throw new FormatException($"'{cell}' is none of {string.Join(", ", Enum.GetNames<T>())}");
    }

    /// <summary>Returns the value of an empty cell. Most columns do not allow one.</summary>
    readonly T Blank<T>() where T : struct =>
        columns[Column].Blank is { } blank ? (T)blank : throw new FormatException("this cell must be filled");

    /// <summary>
    /// Whether the cell ends at this position. The last cell extends to the end of the line, whatever it contains.
    /// </summary>
    readonly bool IsCellEnd(int position) => position == remaining.Length ? IsLast : remaining[position] == '\t' && !IsLast;

    void SkipCell(int length) => remaining = remaining[Math.Min(length + 1, remaining.Length)..];

    ReadOnlySpan<char> ReadCell()
    {
        int end = IsLast ? remaining.Length : remaining.IndexOf('\t');
        if (end < 0)
        {
            Column++;                               // this cell is the last one of the line, so the next is missing
            throw new FormatException($"this cell is missing: the line only has {Column} of {columns.Length} cells");
        }
        var cell = remaining[..end];
        SkipCell(end);
        return cell;
    }
}
