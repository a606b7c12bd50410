namespace QProject;

public static partial class QUtil
{
    /// <summary>Removes all white space, for use in file names.</summary>
    public static string AntiSpace(string filename) => string.Concat(filename.Where(character => !char.IsWhiteSpace(character)));

    /// <summary>Returns the name of a difficulty in reports.</summary>
    public static string getMissionDifficulty(int id) => id switch { 1 => "Easy", 2 => "Medium", _ => "Hard" };
}
