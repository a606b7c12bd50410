using System.Globalization;

namespace GFramework;

/// <summary>Whole numbers in one cell, separated by ";".</summary>
public static class NumberList
{
    /// <param name="column">Named in the fault when one of them is no number, as an empty cell is.</param>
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
