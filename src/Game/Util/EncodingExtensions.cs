using System.Globalization;
using System.Numerics;

namespace QProject;

/// <summary>Bytes as texts and back.</summary>
public static partial class EncodingExtensions
{
    const string Base36CodingSpace = "0123456789abcdefghijklmnopqrstuvwxyz";

    /// <summary>Bytes that <see cref="ToBase36"/> takes.</summary>
    const int LongestNumber = 280;

    /// <summary>Two digits a byte; a last single digit is a byte of its own.</summary>
    public static byte[] HexaStringToByteArray(string HexString)
    {
        byte[] bytes = new byte[(HexString.Length + 1) / 2];
        for (int i = 0; i < bytes.Length; i++)
            bytes[i] = byte.Parse(HexString.AsSpan(2 * i, Math.Min(2, HexString.Length - 2 * i)), NumberStyles.AllowHexSpecifier,
                CultureInfo.InvariantCulture);
        return bytes;
    }

    /// <summary>The bytes as one number, without leading zeros; no text for zero.</summary>
    /// <param name="bigEndian">Turns the array round first.</param>
    public static string ToBase36(byte[] toConvert, bool bigEndian)
    {
        if (toConvert.Length > LongestNumber)
            throw new OverflowException($"{toConvert.Length} bytes are no number for a text: {LongestNumber} are the most.");
        if (bigEndian)
            Array.Reverse(toConvert);
        var number = new BigInteger(toConvert, isUnsigned: true, isBigEndian: true);
        string text = "";
        for (; number > 0; number /= Base36CodingSpace.Length)
            text = Base36CodingSpace[(int)(number % Base36CodingSpace.Length)] + text;
        return text;
    }
}
