namespace QProject;

public static partial class QUtil
{
    /// <summary>Without any white space, for names that become those of files.</summary>
    public static string AntiSpace(string filename) => string.Concat(filename.Where(letter => !char.IsWhiteSpace(letter)));

    /// <summary>As reports call it.</summary>
    public static string getMissionDifficulty(int id) => id switch { 1 => "Easy", 2 => "Medium", _ => "Hard" };
}
