using System.Globalization;

namespace GFramework;

/// <summary>Integers in one cell, separated by ";".</summary>
public static class NumberList
{
    /// <param name="column">Name of the column for the error message. An empty cell is an error, too.</param>
    public static int[] Parse(string cell, string column)
    {
        string[] parts = cell.Split(';');
        int[] numbers = new int[parts.Length];
        for (int i = 0; i < parts.Length; i++)
            if (!int.TryParse(parts[i], CultureInfo.InvariantCulture, out numbers[i]))
                throw new FormatException($"{column}: '{cell}' must be whole numbers with ';' between them");
        return numbers;
    }
}
