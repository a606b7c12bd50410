namespace QProject;

/// <summary>A decoded tagged message. Getters return their default if the key is missing or has another type.</summary>
public sealed partial class FBDecode
{
    const int DeepestNesting = 64;

    static readonly object yes = true, no = false;

    /// <summary>Created with the first field, because a message can contain many empty ones.</summary>
    Dictionary<int, object?>? map;

    public void Clear() => map = null;

    /// <summary>
    /// Adds the fields of a message to this one. Returns false if it cannot be read; then the added fields are invalid.
    /// </summary>
    public bool decode(byte[]? data) => data != null && Read(new FBReader(data), DeepestNesting);

    public bool containsKey(int key) => map != null && map.ContainsKey(key);

    public bool getBoolean(int key, bool defaultValue) => Find(key) is bool value ? value : defaultValue;

    public int getInt(int key, int defaultValue) => Find(key) is int value ? value : defaultValue;

    public long getLong(int key) => Find(key) switch
    {
        long value => value,
        int value => value,
        double value => (long)value,
        _ => -1,
    };

    public float getFloat(int key) => Find(key) is float value ? value : -1;

    public string? getString(int key, string? defaultValue) => Find(key) as string ?? defaultValue;

    public byte[]? getBinary(int key) => Find(key) as byte[];

    public int[]? getArrayInt(int key) => Find(key) as int[];

    public long[]? getArrayLong(int key) => Find(key) switch
    {
        long[] values => values,
        double[] values => Array.ConvertAll(values, static value => (long)value),
        _ => null,
    };

    public float[]? getArrayFloat(int key) => Find(key) as float[];

    public string[]? getArrayString(int key) => Find(key) as string[];

    object? Find(int key) => map?.GetValueOrDefault(key);

    bool Read(FBReader reader, int depth)
    {
        while (!reader.IsAtEnd)
        {
            int type = reader.Byte();
            if (type == FBType.FBTYPE_OBJECT_END)
                break;
            int key = (int)reader.Unsigned();
            object? value = Value(reader, type, depth);
            if (reader.HasFailed || !(map ??= []).TryAdd(key, value))
            {
                reader.Fail();
                break;
            }
        }
        return !reader.HasFailed;
    }

    static object? Value(FBReader reader, int type, int depth)
    {
        switch (type)
        {
            case FBType.FBTYPE_BOOLEAN_TRUE:
                return yes;
            case FBType.FBTYPE_BOOLEAN_FALSE:
                return no;
            case FBType.FBTYPE_UINT32:
                return (int)reader.Unsigned();
            case FBType.FBTYPE_SINT32:
                return reader.Signed();
            case FBType.FBTYPE_UINT64:
                return (long)reader.UnsignedLong();
            case FBType.FBTYPE_SINT64:
                return reader.SignedLong();
            case FBType.FBTYPE_FLOAT:
                return reader.Float();
            case FBType.FBTYPE_DOUBLE:
                return reader.Double();
            case FBType.FBTYPE_STRING_UTF8:
                return reader.Text();
            case FBType.FBTYPE_BINARY:
                return reader.Block();
            case FBType.FBTYPE_ARRAY_SHORT:
                return reader.Array(static bytes => (short)bytes.Signed());
            case FBType.FBTYPE_ARRAY_INT:
                return reader.Array(static bytes => bytes.Signed());
            case FBType.FBTYPE_ARRAY_LONG:
                return reader.Array(static bytes => bytes.SignedLong());
            case FBType.FBTYPE_ARRAY_FLOAT:
                return reader.Array(static bytes => bytes.Float(), sizeof(float));
            case FBType.FBTYPE_ARRAY_DOUBLE:
                return reader.Array(static bytes => bytes.Double(), sizeof(double));
            case FBType.FBTYPE_ARRAY_STRING_UTF8:
                return reader.Array(static bytes => bytes.Text());
            case FBType.FBTYPE_ARRAY_BINARY:
                return reader.Array(static bytes => bytes.Block());
            case FBType.FBTYPE_OBJECT_START:
                return Message(reader, depth);
            case FBType.FBTYPE_ARRAY_OBJECT:
                return Messages(reader, depth);
            default:
                reader.Fail();
                return null;
        }
    }

    static FBDecode Message(FBReader reader, int depth)
    {
        var message = new FBDecode();
        if (depth > 1)
            message.Read(reader, depth - 1);
        else
            reader.Fail();
        return message;
    }

    static FBDecode[]? Messages(FBReader reader, int depth)
    {
        int count = reader.Count(leastBytes: 1);
        if (count == 0)
            return null;
        var messages = new FBDecode[count];
        for (int i = 0; i < count && !reader.HasFailed; i++)
            messages[i] = Message(reader, depth);
        return messages;
    }
}
