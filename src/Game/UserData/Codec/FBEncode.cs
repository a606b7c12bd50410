using System.Buffers.Binary;
using System.Text;

namespace QProject;

/// <summary>
/// Encodes a tagged message: a flat list of fields, each with a type byte, a key and a value, without length or version.
/// Integers have a variable length, in groups of seven bits, with the least significant group first.
/// </summary>
public sealed partial class FBEncode(int buffer)
{
    public const int BUFFER_SIZE = 1024;

    readonly MemoryStream stream = new(buffer);

    public FBEncode() : this(BUFFER_SIZE) { }

    public byte[] toByteArray() => stream.ToArray();

    public void addBoolean(int key, bool value) => Begin(value ? FBType.FBTYPE_BOOLEAN_TRUE : FBType.FBTYPE_BOOLEAN_FALSE, key);

    public void addInt(int key, int value)
    {
        Begin(value < 0 ? FBType.FBTYPE_SINT32 : FBType.FBTYPE_UINT32, key);
        Write(value < 0 ? ZigZag(value) : (uint)value);
    }

    public void addLong(int key, long value)
    {
        Begin(value < 0 ? FBType.FBTYPE_SINT64 : FBType.FBTYPE_UINT64, key);
        Write(value < 0 ? ZigZag(value) : (ulong)value);
    }

    public void addFloat(int key, float value)
    {
        Begin(FBType.FBTYPE_FLOAT, key);
        Write(value);
    }

    public void addString(int key, string? value)
    {
        Begin(FBType.FBTYPE_STRING_UTF8, key);
        Write(value ?? "");
    }

    public void addBinary(int key, IReadOnlyList<byte>? value)
    {
        Begin(FBType.FBTYPE_BINARY, key);
        Write(value);
    }

    public void addArrayInt(int key, IReadOnlyList<int>? value) =>
        WriteArray(FBType.FBTYPE_ARRAY_INT, key, value, static (message, element) => message.Write(ZigZag(element)));

    public void addArrayLong(int key, IReadOnlyList<long>? value) =>
        WriteArray(FBType.FBTYPE_ARRAY_LONG, key, value, static (message, element) => message.Write(ZigZag(element)));

    public void addArrayFloat(int key, IReadOnlyList<float>? value) =>
        WriteArray(FBType.FBTYPE_ARRAY_FLOAT, key, value, static (message, element) => message.Write(element));

    public void addArrayString(int key, IReadOnlyList<string>? value) =>
        WriteArray(FBType.FBTYPE_ARRAY_STRING_UTF8, key, value, static (message, element) => message.Write(element));

    void WriteArray<T>(int type, int key, IReadOnlyList<T>? elements, Action<FBEncode, T> write)
    {
        Begin(type, key);
        Write((uint)(elements?.Count ?? 0));
        for (int i = 0; i < elements?.Count; i++)
            write(this, elements[i]);
    }

    void Begin(int type, int key)
    {
        stream.WriteByte((byte)type);
        Write((uint)key);
    }

    void Write(uint value) => Write((ulong)value);

    void Write(ulong value)
    {
        for (; value > 0x7F; value >>= 7)
            stream.WriteByte((byte)(value | 0x80));
        stream.WriteByte((byte)value);
    }

    void Write(float value)
    {
        Span<byte> bytes = stackalloc byte[sizeof(float)];
        BinaryPrimitives.WriteSingleLittleEndian(bytes, value);
        stream.Write(bytes);
    }

    void Write(string value) => Write(Encoding.UTF8.GetBytes(value));

    void Write(IReadOnlyList<byte>? value)
    {
        Write((uint)(value?.Count ?? 0));
        if (value is byte[] bytes)
            stream.Write(bytes);
        else
            for (int i = 0; i < value?.Count; i++)
                stream.WriteByte(value[i]);
    }

    static uint ZigZag(int value) => (uint)((value << 1) ^ (value >> 31));

    static ulong ZigZag(long value) => (ulong)((value << 1) ^ (value >> 63));
}
