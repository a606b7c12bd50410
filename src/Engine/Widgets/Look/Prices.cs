using System.Globalization;

namespace Morvane.Engine;

/// <summary>Compares prices with the player's money, so that all screens can show those that are too high in red.</summary>
public static class Prices
{
    static readonly PerRun<Func<string, int>?> balance = new(() => null);

    /// <summary>Returns how much "gold" or "cash" the player has. If it is null, no price is too high.</summary>
    public static Func<string, int>? Balance { get => balance.Value; set => balance.Value = value; }

    /// <param name="price">Digits, with or without thousands separators. Rewards such as "+100" are not prices.</param>
    public static bool IsTooHigh(string currency, string price) =>
        Balance is { } balanceOf && int.TryParse(price, NumberStyles.AllowThousands, Language.NumberFormat, out int amount) && amount > balanceOf(currency);
}
