using System.Reflection;
using System.Reflection.Emit;

namespace GFramework;

/// <summary>
/// Reads records from tab-separated text. The columns are the fields of the record type in the order of their declaration,
/// its own before those of its base.
/// The code that fills a record is made once a type: no cell goes through reflection, and numbers never become strings.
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

    static readonly Filler fill = MakeFiller();

    /// <summary>Names of the columns in their order.</summary>
    public static IEnumerable<string> ColumnNames => columns.Select(column => column.Name);

    /// <summary>Adds a text's records to a list. A fault anywhere adds none of them and names the place in the source.</summary>
    public static void Read(string text, string source, List<TRecord> records)
    {
        int before = records.Count;
        records.EnsureCapacity(before + text.AsSpan().Count('\n') + 1);
        var lines = new RecordLines(text, layout);
        var texts = new string?[columns.Length];
        try
        {
            while (lines.MoveNext())
            {
                var record = new TRecord();
                var cells = new RecordCells(lines.Current, columns, texts);
                try
                {
                    fill(record, ref cells);
                }
                catch (FormatException fault)
                {
                    throw Locate(fault, text, source, lines.Number, cells.Column);
                }
                records.Add(record);
            }
        }
        catch
        {
            records.RemoveRange(before, records.Count - before);
            throw;
        }
    }

    /// <summary>The number of the line that holds the record at a place, counted from 0.</summary>
    public static int LineOf(string text, int place)
    {
        var lines = new RecordLines(text, layout);
        while (lines.MoveNext() && place-- > 0) { }
        return lines.Number;
    }

    /// <summary>A column that was taken out shifts all others: then the header tells more than the cell at fault.</summary>
    static RecordException Locate(FormatException fault, string text, string source, int line, int column)
    {
        string header = text[..text.AsSpan().IndexOfAny('\n', '\r')];
        string[] missing = [.. ColumnNames.Except(header.Split('\t'))];
        return missing.Length > 0 && missing.Length <= columns.Length / 2
            ? new RecordException(source, 1, $"{missing[0]}: this column is missing")
            : new RecordException(source, line, $"{columns[column].Name}: {fault.Message}");
    }

    static Filler MakeFiller()
    {
        var method = new DynamicMethod($"Fill {typeof(TRecord).Name}", null,
            [typeof(TRecord), typeof(RecordCells).MakeByRefType()], typeof(TRecord), skipVisibility: true);
        var code = method.GetILGenerator();
        foreach (var column in columns)
        {
            code.Emit(OpCodes.Ldarg_0);
            code.Emit(OpCodes.Ldarg_1);
            code.Emit(OpCodes.Call, RecordCells.ReaderOf(column.Field.FieldType));
            code.Emit(OpCodes.Stfld, column.Field);
        }
        code.Emit(OpCodes.Ret);
        return method.CreateDelegate<Filler>();
    }
}
