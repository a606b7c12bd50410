using QProject;
using Xunit;

namespace Morvane.Game.Tests;

public class CodecTests
{
    static FBEncode CreateMessage(int key, int value)
    {
        var message = new FBEncode();
        message.addInt(key, value);
        return message;
    }

    public static TheoryData<string, Action<FBEncode>> Fields => new()
    {
        { "02 09 AC 02", message => message.addInt(9, 300) },
        { "03 09 05", message => message.addInt(9, -3) },
        { "02 00 00", message => message.addInt(0, 0) },
        { "03 00 FF FF FF FF 0F", message => message.addInt(0, int.MinValue) },
        { "05 00 01", message => message.addLong(0, -1) },
        { "04 00 00", message => message.addUnixTime(0, FBType.FBTYPE_SHIFT_TIME) },
        { "08 00 03 61 62 63", message => message.addString(0, "abc") },
        { "08 00 02 C3 BC", message => message.addString(0, "ü") },
        { "08 00 00", message => message.addString(0, null) },
        { "00 17", message => message.addBoolean(23, true) },
        { "06 16 00 00 80 3F", message => message.addFloat(22, 1) },
        { "07 01 00 00 00 00 00 00 E0 3F", message => message.addDouble(1, 0.5) },
        { "00 FF FF FF FF 0F", message => message.addBoolean(-1, true) },
        { "0B 01 00", message => message.addArrayInt(1, new List<int>()) },
        { "10 01 02 00 01 07", message => message.addArrayBinary(1, [null, [7]]) },
        { "11 05 02 01 07 12", message => message.addFBEncode(5, CreateMessage(1, 7)) },
        { "13 06 02 02 00 01 12 12", message => message.addArrayFBEncode(6, [CreateMessage(0, 1), new FBEncode()]) },
    };

    [Theory]
    [MemberData(nameof(Fields))]
    public void Fields_are_encoded_in_the_expected_bytes(string bytes, Action<FBEncode> add)
    {
        var message = new FBEncode();
        add(message);
        Assert.Equal(bytes, BitConverter.ToString(message.toByteArray()).Replace('-', ' '));
    }

    [Fact]
    public void Every_type_of_field_is_read_back()
    {
        var message = new FBEncode();
        message.addInt(1, int.MinValue);
        message.addLong(2, long.MinValue);
        message.addLong(3, long.MaxValue);
        message.addUnixTime(4, FBType.FBTYPE_SHIFT_TIME + 1L);
        message.addArrayShort(5, [-5, short.MaxValue]);
        message.addArrayLong(6, [long.MinValue, 0]);
        message.addArrayFloat(7, [1.5f]);
        message.addArrayDouble(8, [2.5, -3.9]);
        message.addArrayString(9, ["", "żółć"]);
        message.addArrayBinary(10, [[1, 2], null]);
        message.addArrayFBEncode(11, [CreateMessage(0, 1), new FBEncode()]);
        message.addBinary(12, new List<byte> { 3, 4 });
        message.addArrayInt(-13, []);

        var decoded = new FBDecode();
        Assert.True(decoded.decode(message.toByteArray()));

        Assert.Equal(int.MinValue, decoded.getInt(1, 0));
        Assert.Equal(int.MinValue, decoded.getLong(1));
        Assert.Equal(long.MinValue, decoded.getLong(2));
        Assert.Equal(7, decoded.getInt(2, 7));
        Assert.Equal(long.MaxValue, decoded.getLong(3));
        Assert.Equal(FBType.FBTYPE_SHIFT_TIME + 1L, decoded.getUnixTime(4));
        Assert.Equal([-5, short.MaxValue], decoded.getArrayShort(5)!);
        Assert.Equal([long.MinValue, 0], decoded.getArrayLong(6)!);
        Assert.Equal([1.5f], decoded.getArrayFloat(7)!);
        Assert.Equal([2.5, -3.9], decoded.getArrayDouble(8)!);
        Assert.Equal([2, -3], decoded.getArrayLong(8)!);
        Assert.Equal(["", "żółć"], decoded.getArrayString(9)!);
        Assert.Equal([[1, 2], null], decoded.getArrayBinary(10)!);
        Assert.Equal(1, decoded.getArrayFBDecode(11)![0].getInt(0, 0));
        Assert.Equal([3, 4], decoded.getBinary(12));
        Assert.True(decoded.containsKey(-13));
        Assert.Null(decoded.getArrayInt(-13));
        Assert.False(decoded.containsKey(14));
    }

    [Theory]
    [InlineData("", true)]
    [InlineData("00 01 12 FF FF", true)] // data after the end marker is ignored
    [InlineData("11 05 02 01 07", true)] // a nested message may end with the data
    [InlineData("09 01 05 AA", true)] // a block may be cut off by the end of the data
    [InlineData("00 01 01 01", false)] // the same key twice
    [InlineData("14 01", false)] // a type that does not exist
    [InlineData("00 FF FF FF FF FF 00", false)] // a key of six bytes
    [InlineData("02 01", false)]
    [InlineData("06 01 00 00", false)]
    [InlineData("08 01 05 61", false)]
    [InlineData("0B 01 FF FF FF FF 07", false)] // two billion numbers in no bytes
    [InlineData("13 01 FF FF FF FF 07", false)]
    public void Messages_are_rejected_only_if_they_cannot_be_read(string bytes, bool isReadable)
    {
        byte[] data = Convert.FromHexString(bytes.Replace(" ", ""));
        Assert.Equal(isReadable, new FBDecode().decode(data));
    }

    [Fact]
    public void Messages_within_messages_cannot_exhaust_the_stack()
    {
        byte[] data = new byte[2_000_000];
        for (int i = 0; i < data.Length; i += 2)
            data[i] = FBType.FBTYPE_OBJECT_START;
        Assert.False(new FBDecode().decode(data));
    }

    [Fact]
    public void Memory_use_depends_on_the_actual_not_the_claimed_size()
    {
        const int Factor = 40, Spare = 10_000;      // a garbage collection in between counts the rest of the thread's 8 kB allocation block
        var random = new Random(5);
        for (int i = 0; i < 10_000; i++)
        {
            byte[] data = new byte[random.Next(400)];
            random.NextBytes(data);
            // Small numbers are valid types and keys, so that decoding continues.
            if (i % 2 == 0)
                for (int index = 0; index < data.Length; index++)
                    data[index] %= 24;
            long before = GC.GetAllocatedBytesForCurrentThread();
            new FBDecode().decode(data);
            long allocated = GC.GetAllocatedBytesForCurrentThread() - before;
            Assert.True(allocated <= Factor * data.Length + Spare, $"{allocated} bytes for {Convert.ToHexString(data)}");
        }
    }
}
