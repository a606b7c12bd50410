using System.Buffers.Binary;
using System.Text;

namespace QProject;

/// <summary>
/// Reads the bytes of a tagged message. They are not trusted: a length is only accepted if the remaining bytes can contain
/// it. After the first error all reads return default values, and the whole message counts as unreadable.
/// </summary>
sealed class FBReader(byte[] data)
{
    const int MaxIntBytes = 5, MaxLongBytes = 10;

    int position;

    public bool HasFailed { get; private set; }

    public bool IsAtEnd => position >= data.Length;

    int Left => data.Length - position;

    public void Fail()
    {
        HasFailed = true;
        position = data.Length;
    }

    public int ReadByte()
    {
        if (!IsAtEnd)
            return data[position++];
        Fail();
        return 0;
    }

    public uint ReadUnsigned() => (uint)ReadVarint(MaxIntBytes);

    public ulong ReadUnsignedLong() => ReadVarint(MaxLongBytes);

    public int ReadSigned()
    {
        uint value = ReadUnsigned();
        return (int)(value >> 1) ^ -(int)(value & 1);
    }

    public long ReadSignedLong()
    {
        ulong value = ReadUnsignedLong();
        return (long)(value >> 1) ^ -(long)(value & 1);
    }

    public float ReadFloat() => ReadBytes(sizeof(float)) is { Length: > 0 } bytes ? BinaryPrimitives.ReadSingleLittleEndian(bytes) : 0;

    public double ReadDouble() => ReadBytes(sizeof(double)) is { Length: > 0 } bytes ? BinaryPrimitives.ReadDoubleLittleEndian(bytes) : 0;

    public string ReadText()
    {
        uint length = ReadUnsigned();
        if (length <= Left)
            return Encoding.UTF8.GetString(ReadBytes((int)length));
        Fail();
        return "";
    }

    /// <summary>Returns a block of bytes, which may be truncated at the end of the data; null if it is empty.</summary>
    public byte[]? ReadBlock()
    {
        int length = (int)ReadUnsigned();
        return length > 0 && !HasFailed ? ReadBytes(Math.Min(length, Left)).ToArray() : null;
    }

    /// <summary>Returns an array whose elements have at least the given size in bytes; null if it is empty.</summary>
    public T[]? ReadArray<T>(Func<FBReader, T> readElement, int minElementSize = 1)
    {
        int count = Count(minElementSize);
        if (count == 0)
            return null;
        var elements = new T[count];
        for (int i = 0; i < count && !HasFailed; i++)
            elements[i] = readElement(this);
        return elements;
    }

    /// <summary>
    /// Returns the number of elements that follow, each with at least the given size in bytes. It is an error if the
    /// remaining bytes cannot contain them, but the last element may be truncated at the end of the data.
    /// </summary>
    public int Count(int minElementSize)
    {
        int count = (int)ReadUnsigned();
        if (count <= Left / minElementSize + 1)
            return Math.Max(count, 0);
        Fail();
        return 0;
    }

    ulong ReadVarint(int maxBytes)
    {
        ulong value = 0;
        for (int i = 0; i < maxBytes; i++)
        {
            int group = ReadByte();
            value |= (ulong)(group & 0x7F) << (7 * i);
            if ((group & 0x80) == 0)
                return value;
        }
        Fail();
        return 0;
    }

    ReadOnlySpan<byte> ReadBytes(int length)
    {
        if (length > Left)
        {
            Fail();
            return default;
        }
        position += length;
        return data.AsSpan(position - length, length);
    }
}
