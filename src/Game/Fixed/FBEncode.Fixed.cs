using System.Buffers.Binary;

namespace QProject;

public sealed partial class FBEncode
{
    public MemoryStream getByteArrayMemoryStream() => stream;

    /// <summary>Adds a time in seconds since 1970.</summary>
    public void addUnixTime(int key, long value) => addLong(key, value > 0 ? value - FBType.FBTYPE_SHIFT_TIME : 0);

    public void addDouble(int key, double value)
    {
        Begin(FBType.FBTYPE_DOUBLE, key);
        Write(value);
    }

    public void addArrayShort(int key, IReadOnlyList<short>? value) =>
        WriteArray(FBType.FBTYPE_ARRAY_SHORT, key, value, static (message, element) => message.Write(ZigZag(element)));

    public void addArrayDouble(int key, IReadOnlyList<double>? value) =>
        WriteArray(FBType.FBTYPE_ARRAY_DOUBLE, key, value, static (message, element) => message.Write(element));

    public void addArrayBinary(int key, IReadOnlyList<byte[]?>? value) =>
        WriteArray(FBType.FBTYPE_ARRAY_BINARY, key, value, static (message, element) => message.Write(element));

    /// <summary>Adds a nested message with the current content of the other encoder.</summary>
    public void addFBEncode(int key, FBEncode value)
    {
        Begin(FBType.FBTYPE_OBJECT_START, key);
        Write(value);
    }

    public void addArrayFBEncode(int key, IReadOnlyList<FBEncode>? value) =>
        WriteArray(FBType.FBTYPE_ARRAY_OBJECT, key, value, static (message, element) => message.Write(element));

    public void addFBEncodeable(int key, FBEncodeable value)
    {
        Begin(FBType.FBTYPE_OBJECT_START, key);
        Write(value);
    }

    public void addArrayFBEncodeable(int key, IReadOnlyList<FBEncodeable>? value) =>
        WriteArray(FBType.FBTYPE_ARRAY_OBJECT, key, value, static (message, element) => message.Write(element));

    void Write(double value)
    {
        Span<byte> bytes = stackalloc byte[sizeof(double)];
        BinaryPrimitives.WriteDoubleLittleEndian(bytes, value);
        stream.Write(bytes);
    }

    void Write(FBEncode message)
    {
        message.stream.WriteTo(stream);
        stream.WriteByte(FBType.FBTYPE_OBJECT_END);
    }

    void Write(FBEncodeable value)
    {
        value.encodeTo(this);
        stream.WriteByte(FBType.FBTYPE_OBJECT_END);
    }
}
