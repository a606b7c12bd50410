using System.Diagnostics.CodeAnalysis;

namespace QProject;

/// <summary>
/// Writes the fields of the record to a tagged message, or reads them back, with the same sequence of calls.
/// Fields that are missing in the message get a default value. If an entry cannot be read, the whole message
/// fails, because a record is only accepted as a whole.
/// </summary>
sealed class RecordMessage
{
    const int Missing = -1;

    readonly FBEncode? writer;
    readonly FBDecode? reader;
    readonly List<Action> deferredActions = [];

    public RecordMessage(FBEncode writer) => this.writer = writer;

    public RecordMessage(FBDecode reader) => this.reader = reader;

    public bool IsReading => reader != null;

    /// <summary>Runs the actions that had to wait until the whole message was read successfully.</summary>
    public void Finish() => deferredActions.ForEach(step => step());

    public void Field(int key, ref int value, int defaultValue = Missing)
    {
        writer?.addInt(key, value);
        value = reader?.getInt(key, defaultValue) ?? value;
    }

    public void Field(int key, ref bool value, bool defaultValue = false)
    {
        writer?.addBoolean(key, value);
        value = reader?.getBoolean(key, defaultValue) ?? value;
    }

    public void Field(int key, ref long value)
    {
        writer?.addLong(key, value);
        value = reader?.getLong(key) ?? value;
    }

    public void Field(int key, ref float value)
    {
        writer?.addFloat(key, value);
        value = reader?.getFloat(key) ?? value;
    }

    public void Field(int key, ref string? value)
    {
        writer?.addString(key, value);
        if (reader != null)
            value = reader.getString(key, null);
    }

    public void Field(int key, ref int[]? value)
    {
        writer?.addArrayInt(key, value);
        if (reader != null)
            value = reader.getArrayInt(key);
    }

    public void Field(int key, ref long[]? value)
    {
        writer?.addArrayLong(key, value);
        if (reader != null)
            value = reader.getArrayLong(key);
    }

    public void Field(int key, ref float[]? value)
    {
        writer?.addArrayFloat(key, value);
        if (reader != null)
            value = reader.getArrayFloat(key);
    }

    [return: NotNullIfNotNull(nameof(list))]
    public List<int>? List(int key, List<int>? list)
    {
        writer?.addArrayInt(key, list);
        return reader == null ? list : [.. reader.getArrayInt(key) ?? []];
    }

    /// <summary>A number for each reel of the gift machine.</summary>
    public int[] Counters(int key, int[] counters)
    {
        writer?.addArrayInt(key, counters);
        return reader == null ? counters : reader.getArrayInt(key) ?? [0, 0, 0];
    }

    public List<string> List(int key, List<string> list)
    {
        writer?.addArrayString(key, list);
        return reader == null ? list : [.. reader.getArrayString(key) ?? []];
    }

    /// <summary>A field that keeps its value if it is missing in the message.</summary>
    public void OptionalField(int key, ref int value)
    {
        if (HasField(key))
            Field(key, ref value);
    }

    public void OptionalField(int key, ref long value)
    {
        if (HasField(key))
            Field(key, ref value);
    }

    public void OptionalField(int key, ref float value)
    {
        if (HasField(key))
            Field(key, ref value);
    }

    public void OptionalField(int key, ref string? value)
    {
        if (HasField(key))
            Field(key, ref value);
    }

    /// <summary>A number that is written as decimal text. It keeps its value if it is missing in the message.</summary>
    public void Decimal(int key, ref int value)
    {
        writer?.addString(key, SavedText.Format(value));
        if (reader != null && reader.containsKey(key))
            value = SavedText.ParseInt(reader.getString(key, null) ?? throw CreateUnreadableException(key));
    }

    /// <summary>A long number that is written as decimal text. It must not be missing in the message.</summary>
    public void Decimal(int key, ref long value)
    {
        writer?.addString(key, SavedText.Format(value));
        if (reader != null)
            value = SavedText.ParseLong(reader.getString(key, null) ?? throw CreateUnreadableException(key));
    }

    /// <summary>A value that is passed to other code after the whole message was read.</summary>
    public void FieldWithSetter(int key, int value, Action<int> setter, int defaultValue = Missing)
    {
        writer?.addInt(key, value);
        if (reader != null)
            deferredActions.Add(() => setter(reader.getInt(key, defaultValue)));
    }

    public void FieldWithSetter(int key, long value, Action<long> setter)
    {
        writer?.addLong(key, value);
        if (reader != null)
            deferredActions.Add(() => setter(reader.getLong(key)));
    }

    public void FieldWithSetter(int key, string? value, Action<string?> setter)
    {
        writer?.addString(key, value);
        if (reader != null)
            deferredActions.Add(() => setter(reader.getString(key, null)));
    }

    /// <summary>Whether the message has a field; always true when writing.</summary>
    public bool HasField(int key) => reader == null || reader.containsKey(key);

    /// <summary>A count, followed by an entry for each element under the next keys.</summary>
    public void Entries<T>(int countKey, int firstKey, IReadOnlyCollection<T>? elements,
        Action<FBEncode, T> write, Action<FBDecode> read)
    {
        writer?.addInt(countKey, elements?.Count ?? 0);
        int key = firstKey;
        if (writer != null)
            foreach (var element in elements ?? [])
            {
                var entry = new FBEncode();
                write(entry, element);
                writer.addBinary(key++, entry.toByteArray());
            }
        for (int remaining = reader?.getInt(countKey, 0) ?? 0; remaining > 0; remaining--)
            read(ReadNested(reader!, key++));
    }

    [return: NotNullIfNotNull(nameof(table))]
    public Dictionary<TKey, TValue>? Table<TKey, TValue>(int countKey, Dictionary<TKey, TValue>? table,
        Action<FBEncode, TKey, TValue> write, Func<FBDecode, (TKey, TValue)> read) where TKey : notnull
    {
        var result = reader == null ? table : [];
        Entries(countKey, countKey + 1, table, (entry, element) => write(entry, element.Key, element.Value), entry =>
        {
            var (key, value) = read(entry);
            result![key] = value;
        });
        return result;
    }

    public void Table(int countKey, ref Dictionary<int, int> table) => table = Table(countKey, table,
        (entry, key, value) => Write(entry, [key, value]), entry => (entry.getInt(0, Missing), entry.getInt(1, Missing)));

    public void Table(int countKey, ref Dictionary<int, bool> table) => table = Table(countKey, table,
        (entry, key, value) => { entry.addInt(0, key); entry.addBoolean(1, value); },
        entry => (entry.getInt(0, Missing), entry.getBoolean(1, false)));

    public void Table(int countKey, ref Dictionary<int, long> table) => table = Table(countKey, table,
        (entry, key, value) => { entry.addInt(0, key); entry.addLong(1, value); },
        entry => (entry.getInt(0, Missing), entry.getLong(1)));

    public void Table(int countKey, ref Dictionary<int, string> table) => table = Table(countKey, table,
        (entry, key, value) => { entry.addInt(0, key); entry.addString(1, value); },
        entry => (entry.getInt(0, Missing), ReadText(entry, 1)));

    public void Table(int countKey, ref Dictionary<string, int> table) => table = Table(countKey, table,
        (entry, key, value) => { entry.addString(0, key); entry.addInt(1, value); },
        entry => (ReadText(entry, 0), entry.getInt(1, Missing)));

    public void Table(int countKey, ref Dictionary<string, string> table) => table = Table(countKey, table,
        (entry, key, value) => { entry.addString(0, key); entry.addString(1, value); },
        entry => (ReadText(entry, 0), ReadText(entry, 1)));

    /// <summary>Writes numbers under consecutive keys, which start at 0 or at the given one.</summary>
    public static void Write(FBEncode entry, ReadOnlySpan<int> values, int firstKey = 0)
    {
        for (int i = 0; i < values.Length; i++)
            entry.addInt(firstKey + i, values[i]);
    }

    public static int[] Read(FBDecode entry, int count, int firstKey = 0)
    {
        int[] values = new int[count];
        for (int i = 0; i < count; i++)
            values[i] = entry.getInt(firstKey + i, Missing);
        return values;
    }

    public static string ReadText(FBDecode entry, int key) => entry.getString(key, null) ?? throw CreateUnreadableException(key);

    /// <summary>Returns a message that is stored as a block of bytes in another one.</summary>
    public static FBDecode ReadNested(FBDecode message, int key)
    {
        var nested = new FBDecode();
        return nested.decode(message.getBinary(key)) ? nested : throw CreateUnreadableException(key);
    }

    static FormatException CreateUnreadableException(int key) => new($"the message has nothing readable under {key}");
}
