using System.Text;

namespace QProject;

// Lists as one text, in which each part is followed by a semicolon.
public static partial class QUtil
{
    public static string List2String(List<string>? texts) => texts == null ? "" : string.Concat(texts.Select(text => text + ";"));

    public static List<string> String2List(string str) => [.. str.Split(';', StringSplitOptions.RemoveEmptyEntries)];

    /// <summary>Returns null for an empty list, too.</summary>
    public static string[]? ConvertListStringToArray(List<string>? texts) => texts is [_, ..] ? [.. texts] : null;

    public static List<string>? ConvertArrayStringToList(string[]? texts) => texts == null ? null : [.. texts];

    public static List<int> ArrayIntToList(int[]? numbers) => [.. numbers ?? []];

    public static List<string> ArrayStringToList(string[]? texts) => [.. texts ?? []];

    /// <summary>Returns the highest byte first.</summary>
    public static byte[] IntToBytes(int num) => [(byte)(num >> 24), (byte)(num >> 16), (byte)(num >> 8), (byte)num];

    public static string GetBase64Encode(string inputText) => Convert.ToBase64String(Encoding.UTF8.GetBytes(inputText));

    public static string GetBase64Decode(string encodeText) => Encoding.UTF8.GetString(Convert.FromBase64String(encodeText));
}
