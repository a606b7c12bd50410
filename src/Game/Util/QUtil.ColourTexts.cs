using System.Globalization;
using Morvane.Engine;

namespace QProject;

// Colours in the skin tables: red, green, blue and alpha from 0 to 255, as in "255:128:0:255". Several are separated by "|".
public static partial class QUtil
{
    /// <summary>Returns null if the text is not four numbers.</summary>
    public static Color? ParseColour(string? text)
    {
        if (text?.Split(':') is not { Length: 4 } parts)
            return null;
        Span<float> numbers = stackalloc float[4];
        for (int i = 0; i < 4; i++)
            if (!float.TryParse(parts[i], NumberStyles.Float, CultureInfo.InvariantCulture, out numbers[i]))
                return null;
        return new Color(numbers[0] / 255, numbers[1] / 255, numbers[2] / 255, numbers[3] / 255);
    }

    public static string GetFirstColour(string? texts) => SplitColours(texts) is [var first, ..] ? first : "";

    /// <summary>Returns a random colour of several; null if there are fewer than two.</summary>
    public static string? PickColour(string? texts) =>
        SplitColours(texts) is { Length: > 1 } colours ? colours[RandomSource.Engine.Next(0, colours.Length)] : null;

    public static string[] SplitColours(string? texts) => texts?.Split('|', StringSplitOptions.RemoveEmptyEntries) ?? [];
}
