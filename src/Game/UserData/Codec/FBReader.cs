using System.Buffers.Binary;
using System.Text;

namespace QProject;

/// <summary>
/// Reads the bytes of a tagged message. They are not trusted: a length is only accepted if the remaining bytes can contain
/// it. After the first error all reads return default values, and the whole message counts as unreadable.
/// </summary>
sealed class FBReader(byte[] data)
{
    const int BytesOfInt = 5, BytesOfLong = 10;

    int position;

    public bool HasFailed { get; private set; }

    public bool IsAtEnd => position >= data.Length;

    int Left => data.Length - position;

    public void Fail()
    {
        HasFailed = true;
        position = data.Length;
    }

    public int Byte()
    {
        if (!IsAtEnd)
            return data[position++];
        Fail();
        return 0;
    }

    public uint Unsigned() => (uint)ReadVarint(BytesOfInt);

    public ulong UnsignedLong() => ReadVarint(BytesOfLong);

    public int Signed()
    {
        uint value = Unsigned();
        return (int)(value >> 1) ^ -(int)(value & 1);
    }

    public long SignedLong()
    {
        ulong value = UnsignedLong();
        return (long)(value >> 1) ^ -(long)(value & 1);
    }

    public float Float() => Take(sizeof(float)) is { Length: > 0 } bytes ? BinaryPrimitives.ReadSingleLittleEndian(bytes) : 0;

    public double Double() => Take(sizeof(double)) is { Length: > 0 } bytes ? BinaryPrimitives.ReadDoubleLittleEndian(bytes) : 0;

    public string Text()
    {
        uint length = Unsigned();
        if (length <= Left)
            return Encoding.UTF8.GetString(Take((int)length));
        Fail();
        return "";
    }

    /// <summary>Returns a block of bytes, which may be truncated at the end of the data; null if it is empty.</summary>
    public byte[]? Block()
    {
        int length = (int)Unsigned();
        return length > 0 && !HasFailed ? Take(Math.Min(length, Left)).ToArray() : null;
    }

    /// <summary>Returns an array whose elements have at least the given size in bytes; null if it is empty.</summary>
    public T[]? Array<T>(Func<FBReader, T> element, int leastBytes = 1)
    {
        int count = Count(leastBytes);
        if (count == 0)
            return null;
        var elements = new T[count];
        for (int i = 0; i < count && !HasFailed; i++)
            elements[i] = element(this);
        return elements;
    }

    /// <summary>
    /// Returns the number of elements that follow, each with at least the given size in bytes. It is an error if the
    /// remaining bytes cannot contain them, but the last element may be truncated at the end of the data.
    /// </summary>
    public int Count(int leastBytes)
    {
        int count = (int)Unsigned();
        if (count <= Left / leastBytes + 1)
            return Math.Max(count, 0);
        Fail();
        return 0;
    }

    ulong ReadVarint(int most)
    {
        ulong value = 0;
        for (int i = 0; i < most; i++)
        {
            int group = Byte();
            value |= (ulong)(group & 0x7F) << (7 * i);
            if ((group & 0x80) == 0)
                return value;
        }
        Fail();
        return 0;
    }

    ReadOnlySpan<byte> Take(int length)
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
