using Morvane.Engine;

namespace QProject;

public static partial class QUtil
{
    /// <summary>A number with its thousands parted as the player's language does it.</summary>
    public static string GetStringFormatNum(int value) => Language.Number(value);

    /// <summary>Short, for a number that is seen for a moment: 999, 1.2 k, 12 k.</summary>
    public static string GetStringDamage(int damage) => damage switch
    {
        < 1000 => $"{damage}",
        < 10000 => string.Create(Language.Numbers, $"{damage / 100 / 10f:F1} k"),
        _ => $"{GetStringFormatNum(damage / 1000)} k",
    };
}
