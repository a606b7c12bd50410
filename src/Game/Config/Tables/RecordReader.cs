using System.Reflection;
using System.Reflection.Emit;

namespace GFramework;

/// <summary>
/// Reads records from tab-separated text. The columns are the fields of the record type in the order of their
/// declaration, its own before those of its base class. The code that fills a record is generated once per type, so that
/// reading a cell needs no reflection.
/// </summary>
public static class RecordReader<TRecord> where TRecord : class, new()
{
    delegate void Filler(TRecord record, ref RecordCells cells);

    static readonly RecordLayoutAttribute layout = typeof(TRecord).GetCustomAttribute<RecordLayoutAttribute>() ?? new();

    static readonly RecordColumn[] columns =
    [
        .. typeof(TRecord).GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic)
            .Where(field => !field.IsDefined(typeof(NoColumnAttribute)))
            .OrderBy(field => field.DeclaringType != typeof(TRecord))
            .ThenBy(field => field.MetadataToken)
            .Select(field => new RecordColumn(field)),
    ];

    static readonly Filler fill = CreateFiller();

    /// <summary>Names of the columns in their order.</summary>
    public static IEnumerable<string> ColumnNames => columns.Select(column => column.Name);

    /// <summary>
    /// Adds the records of a text to a list. Lines with errors are left out, and each error contains its position in the
    /// source. If a column is missing, or no line can be read, an exception rejects the whole text.
    /// </summary>
    /// <param name="lineNumbers">Receives the line number of each record.</param>
    public static List<RecordException> Read(string text, string source, List<TRecord> records, List<int>? lineNumbers = null)
    {
        int oldCount = records.Count;
        var errors = new List<RecordException>();
        records.EnsureCapacity(oldCount + text.AsSpan().Count('\n') + 1);
        var lines = new RecordLines(text, layout);
        var previousTexts = new string?[columns.Length];
        while (lines.MoveNext())
        {
            var record = new TRecord();
            var cells = new RecordCells(lines.Current, columns, previousTexts);
            try
            {
                fill(record, ref cells);
            }
            catch (FormatException error)
            {
                if (errors.Count == 0 && FindMissingColumn(text) is { } column)
                {
                    records.RemoveRange(oldCount, records.Count - oldCount);
                    throw new RecordException(source, 1, $"{column}: this column is missing");
                }
                errors.Add(new RecordException(source, lines.Number, $"{columns[cells.Column].Name}: {error.Message}"));
                continue;
            }
            records.Add(record);
            lineNumbers?.Add(lines.Number);
        }
        return errors.Count == 0 || records.Count > oldCount ? errors : throw errors[0];
    }

    /// <summary>
    /// Returns the first column that the header lacks, or null. A missing column shifts all others, so it explains
    /// an error better than the cell that failed.
    /// </summary>
    static string? FindMissingColumn(string text)
    {
        string[] missing = [.. ColumnNames.Except(GetHeader(text))];
        bool hasHeader = missing.Length <= columns.Length / 2;     // otherwise the first line probably contains no column names
        return hasHeader && missing.Length > 0 ? missing[0] : null;
    }

    static string[] GetHeader(string text)
    {
        int end = text.AsSpan().IndexOfAny('\n', '\r');
        return (end < 0 ? text : text[..end]).Split('\t');
    }

    /// <summary>
    /// Returns an error for the first column that does not match the header, or null. Cells are read by position, so a
    /// column that was moved or added gives the others wrong values, which are often readable all the same.
    /// </summary>
    public static RecordException? FindUnexpectedColumn(string text, string source)
    {
        string[] header = GetHeader(text);
        if (header.Length < columns.Length)
            return null;                            // another kind of header; if a column is missing, no row can be read anyway
        int index = columns.TakeWhile((column, i) => column.Name == header[i]).Count();
        return index < columns.Length ? new RecordException(source, 1, $"{columns[index].Name}: '{header[index]}' is at the position of this column")
            : index < header.Length ? new RecordException(source, 1, $"{header[index]}: there is no such column")
            : null;
    }

    static Filler CreateFiller()
    {
        var method = new DynamicMethod($"Fill {typeof(TRecord).Name}", null,
            [typeof(TRecord), typeof(RecordCells).MakeByRefType()], typeof(TRecord), skipVisibility: true);
        var code = method.GetILGenerator();
        foreach (var column in columns)
        {
            code.Emit(OpCodes.Ldarg_0);
            code.Emit(OpCodes.Ldarg_1);
            code.Emit(OpCodes.Call, RecordCells.GetReadMethod(column.Field.FieldType));
            code.Emit(OpCodes.Stfld, column.Field);
        }
        code.Emit(OpCodes.Ret);
        return method.CreateDelegate<Filler>();
    }
}
