using System.Globalization;

namespace QProject;

public static partial class QUtil
{
    /// <summary>With two decimals, as the player's country writes them.</summary>
    public static string ConvertFloatToString(float number) => number.ToString("0.00", CultureInfo.CurrentCulture);

    public static bool IsNumber(string str) => int.TryParse(str, NumberStyles.Integer, CultureInfo.InvariantCulture, out _);

    /// <summary>Without any white space, for names that become those of files.</summary>
    public static string AntiSpace(string filename) => string.Concat(filename.Where(letter => !char.IsWhiteSpace(letter)));

    /// <summary>As reports call it.</summary>
    public static string getMissionDifficulty(int id) => id switch { 1 => "Easy", 2 => "Medium", _ => "Hard" };
}
