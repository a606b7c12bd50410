using System.Buffers.Binary;
using System.Text;

namespace QProject;

/// <summary>
/// Reads the bytes of a tagged message. They come from outside: nothing is taken for true that the bytes left cannot hold.
/// After the first fault every read answers nothing, and the whole message counts as unreadable.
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

    public uint Unsigned() => (uint)Groups(BytesOfInt);

    public ulong UnsignedLong() => Groups(BytesOfLong);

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

    /// <summary>A block may be cut short by the end of the data; one of no bytes is none.</summary>
    public byte[]? Block()
    {
        int length = (int)Unsigned();
        return length > 0 && !HasFailed ? Take(Math.Min(length, Left)).ToArray() : null;
    }

    /// <summary>An array whose elements take at least so many bytes each; null when it has none.</summary>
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
    /// How many elements follow that take at least so many bytes each, 0 for none. More than the bytes left can hold is a
    /// fault; the last one may lack that many at the end of the data.
    /// </summary>
    public int Count(int leastBytes)
    {
        int count = (int)Unsigned();
        if (count <= Left / leastBytes + 1)
            return Math.Max(count, 0);
        Fail();
        return 0;
    }

    ulong Groups(int most)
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
