using Morvane.Engine;

namespace QProject;

public static partial class QUtil
{
    /// <summary>Formats a number with the thousands separator of the player's language.</summary>
    public static string GetStringFormatNum(int value) => Language.FormatNumber(value);

    /// <summary>Formats a number that is only shown for a moment: 999, 1.2 k, 12 k.</summary>
    public static string GetStringDamage(int damage) => damage switch
    {
        < 1000 => $"{damage}",
        < 10000 => string.Create(Language.NumberFormat, $"{damage / 100 / 10f:F1} k"),
        _ => $"{GetStringFormatNum(damage / 1000)} k",
    };
}
