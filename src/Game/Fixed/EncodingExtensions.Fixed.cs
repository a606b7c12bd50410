using Morvane.Engine;

namespace QProject;

public static partial class EncodingExtensions
{
    public static string ByteArrayToHexaString(byte[] bytes) => Convert.ToHexString(bytes);

    public static string Reverse(string s) => string.Concat(s.Reverse());

    /// <summary>Returns an empty text for zero.</summary>
    public static string LongToBase36(long input)
    {
        if (input < 0)
            throw new ArgumentOutOfRangeException(nameof(input), "input cannot be negative");
        Log.Warning($"input: {input}");
        string output = ToBase36(BitConverter.GetBytes(input), bigEndian: BitConverter.IsLittleEndian);
        Log.Warning($"output: {output}");
        return output;
    }

    public static ulong Base36ToLong(string input)
    {
        ulong number = 0;
        foreach (char digit in input.ToLowerInvariant())
            number = number * (ulong)Base36CodingSpace.Length + (ulong)Base36CodingSpace.IndexOf(digit);
        return number;
    }
}
