using System.Globalization;
using System.Numerics;

namespace QProject;

/// <summary>Converts between bytes and texts.</summary>
public static partial class EncodingExtensions
{
    const string Base36CodingSpace = "0123456789abcdefghijklmnopqrstuvwxyz";

    /// <summary>Maximum number of bytes that <see cref="ToBase36"/> accepts.</summary>
    const int MaxBytes = 280;

    /// <summary>Parses a hexadecimal text, two digits per byte. A single digit at the end becomes a byte of its own.</summary>
    public static byte[] HexaStringToByteArray(string HexString)
    {
        byte[] bytes = new byte[(HexString.Length + 1) / 2];
        for (int i = 0; i < bytes.Length; i++)
            bytes[i] = byte.Parse(HexString.AsSpan(2 * i, Math.Min(2, HexString.Length - 2 * i)), NumberStyles.AllowHexSpecifier,
                CultureInfo.InvariantCulture);
        return bytes;
    }

    /// <summary>
    /// Formats the bytes as one unsigned number in base 36, without leading zeros. Returns an empty text for zero.
    /// </summary>
    /// <param name="bigEndian">
    /// Whether to reverse the given array first. Without that, its first byte is the most significant.
    /// </param>
    public static string ToBase36(byte[] toConvert, bool bigEndian)
    {
        if (toConvert.Length > MaxBytes)
            throw new OverflowException($"{toConvert.Length} bytes are no number for a text: {MaxBytes} are the most.");
        if (bigEndian)
            Array.Reverse(toConvert);
        var number = new BigInteger(toConvert, isUnsigned: true, isBigEndian: true);
        string text = "";
        for (; number > 0; number /= Base36CodingSpace.Length)
            text = Base36CodingSpace[(int)(number % Base36CodingSpace.Length)] + text;
        return text;
    }
}
