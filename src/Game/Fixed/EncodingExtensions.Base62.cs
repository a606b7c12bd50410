using System.Text;

namespace QProject;

// Encodes six bits per character, the highest first. Since 62 characters are two too few, the last
// two encode only five bits: 11110 and 11111.
public static partial class EncodingExtensions
{
    const string Base62CodingSpace = "0123456789ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz";
    const int ShortOnes = 0b11110, FirstShort = 60;

    public static string HexaStringToBase62(string HexString) => ToBase62(HexaStringToByteArray(HexString));

    public static string ToBase62(byte[] original)
    {
        var text = new StringBuilder();
        int place = 0, end = original.Length * 8;
        while (place + 6 <= end)
        {
            int value = Bits(original, place, 6), five = value >> 1;
            bool isShort = five >= ShortOnes;
            text.Append(Base62CodingSpace[isShort ? FirstShort + five - ShortOnes : value]);
            place += isShort ? 5 : 6;
        }
        return text.Append(Base62CodingSpace[Bits(original, place, end - place)]).ToString();
    }

    /// <summary>Decodes a text. The last character only fills up the last byte.</summary>
    public static byte[] FromBase62(string text)
    {
        var bytes = new List<byte>();
        int held = 0, count = 0;
        for (int i = 0; i < text.Length; i++)
        {
            int value = Base62CodingSpace.IndexOf(text[i]);
            if (value < 0)
                throw new FormatException($"'{text[i]}' is no digit of base 62.");
            if (i == text.Length - 1)
                Add(value, (8 - count) % 8);
            else if (value >= FirstShort)
                Add(ShortOnes + value - FirstShort, 5);
            else
                Add(value, 6);
        }
        return [.. bytes];

        void Add(int value, int bits)
        {
            held = held << bits | value & (1 << bits) - 1;
            count += bits;
            if (count < 8)
                return;
            count -= 8;
            bytes.Add((byte)(held >> count));
        }
    }

    static int Bits(byte[] bytes, int from, int count)
    {
        int value = 0;
        for (int i = from; i < from + count; i++)
            value = value << 1 | bytes[i / 8] >> 7 - i % 8 & 1;
        return value;
    }
}
