namespace QProject;

/// <summary>A decoded tagged message. Getters return their default if the key is missing or has another type.</summary>
public sealed partial class FBDecode
{
    const int MaxNesting = 64;

    /// <summary>Shared boxed values, so that a decoded boolean does not allocate.</summary>
    static readonly object yes = true, no = false;

    /// <summary>Created with the first field, because a message can contain many empty ones.</summary>
    Dictionary<int, object?>? map;

    public void Clear() => map = null;

    /// <summary>
    /// Adds the fields of a message to this one. Returns false if it cannot be read; then the added fields are invalid.
    /// </summary>
    public bool decode(byte[]? data) => data != null && Read(new FBReader(data), MaxNesting);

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

    bool Read(FBReader reader, int remainingDepth)
    {
        while (!reader.IsAtEnd)
        {
            int type = reader.ReadByte();
            if (type == FBType.FBTYPE_OBJECT_END)
                break;
            int key = (int)reader.ReadUnsigned();
            object? value = Value(reader, type, remainingDepth);
            if (reader.HasFailed || !(map ??= []).TryAdd(key, value))
            {
                reader.Fail();
                break;
            }
        }
        return !reader.HasFailed;
    }

    static object? Value(FBReader reader, int type, int remainingDepth)
    {
        switch (type)
        {
            case FBType.FBTYPE_BOOLEAN_TRUE:
                return yes;
            case FBType.FBTYPE_BOOLEAN_FALSE:
                return no;
            case FBType.FBTYPE_UINT32:
                return (int)reader.ReadUnsigned();
            case FBType.FBTYPE_SINT32:
                return reader.ReadSigned();
            case FBType.FBTYPE_UINT64:
                return (long)reader.ReadUnsignedLong();
            case FBType.FBTYPE_SINT64:
                return reader.ReadSignedLong();
            case FBType.FBTYPE_FLOAT:
                return reader.ReadFloat();
            case FBType.FBTYPE_DOUBLE:
                return reader.ReadDouble();
            case FBType.FBTYPE_STRING_UTF8:
                return reader.ReadText();
            case FBType.FBTYPE_BINARY:
                return reader.ReadBlock();
            case FBType.FBTYPE_ARRAY_SHORT:
                return reader.ReadArray(static bytes => (short)bytes.ReadSigned());
            case FBType.FBTYPE_ARRAY_INT:
                return reader.ReadArray(static bytes => bytes.ReadSigned());
            case FBType.FBTYPE_ARRAY_LONG:
                return reader.ReadArray(static bytes => bytes.ReadSignedLong());
            case FBType.FBTYPE_ARRAY_FLOAT:
                return reader.ReadArray(static bytes => bytes.ReadFloat(), sizeof(float));
            case FBType.FBTYPE_ARRAY_DOUBLE:
                return reader.ReadArray(static bytes => bytes.ReadDouble(), sizeof(double));
            case FBType.FBTYPE_ARRAY_STRING_UTF8:
                return reader.ReadArray(static bytes => bytes.ReadText());
            case FBType.FBTYPE_ARRAY_BINARY:
                return reader.ReadArray(static bytes => bytes.ReadBlock());
            case FBType.FBTYPE_OBJECT_START:
                return ReadMessage(reader, remainingDepth);
            case FBType.FBTYPE_ARRAY_OBJECT:
                return ReadMessages(reader, remainingDepth);
            default:
                reader.Fail();
                return null;
        }
    }

    static FBDecode ReadMessage(FBReader reader, int remainingDepth)
    {
        var message = new FBDecode();
        if (remainingDepth > 1)
            message.Read(reader, remainingDepth - 1);
        else
            reader.Fail();
        return message;
    }

    static FBDecode[]? ReadMessages(FBReader reader, int remainingDepth)
    {
        int count = reader.Count(minElementSize: 1);
        if (count == 0)
            return null;
        var messages = new FBDecode[count];
        for (int i = 0; i < count && !reader.HasFailed; i++)
            messages[i] = ReadMessage(reader, remainingDepth);
        return messages;
    }
}
