using System.Globalization;

namespace QProject;

/// <summary>
/// Rewards for a ring of a bullseye. The three texts have the same structure: groups separated by "&amp;", each of which
/// gives one reward, and within a group alternatives separated by "|".
/// </summary>
public sealed class CrossbowBullseyeRewardInfoRecord
{
    /// <summary>0 yellow, 1 red, 2 blue, 3 green, 4 white.</summary>
    [Unique] public int ColorId;
    public string Color;

    /// <summary>MONEY, GOLD, GRENADE, AIDKID, PIECE or ARROW.</summary>
    public string Type;

    /// <summary>Chances in percent.</summary>
    public string Rate;
    public string Amount;

    /// <summary>
    /// The groups with their alternatives. A group gives nothing if its texts have different numbers of alternatives.
    /// </summary>
    [NoColumn] public (string Type, int Rate, int Amount)[][] drops = [];

    public void ParseData()
    {
        string[] types = Split(Type, '&'), rates = Split(Rate, '&'), amounts = Split(Amount, '&');
        if (types.Length == rates.Length && types.Length == amounts.Length)
            drops = [.. types.Select((type, i) => ParseAlternatives(type, rates[i], amounts[i]))];
    }

    static (string, int, int)[] ParseAlternatives(string type, string rate, string amount)
    {
        string[] types = Split(type, '|'), rates = Split(rate, '|'), amounts = Split(amount, '|');
        if (types.Length != rates.Length || types.Length != amounts.Length)
            return [];
        // A single alternative is always drawn, so its chance does not matter.
        int GetChance(int i) => types.Length == 1 ? 100 : Number(rates[i], nameof(Rate));
        return [.. types.Select((name, i) => (name, GetChance(i), Number(amounts[i], nameof(Amount))))];
    }

    static string[] Split(string text, char separator) => text.Split(separator, StringSplitOptions.RemoveEmptyEntries);

    static int Number(string text, string column) => int.TryParse(text, CultureInfo.InvariantCulture, out int number)
        ? number
        : throw new FormatException($"{column}: '{text}' is no whole number");
}
