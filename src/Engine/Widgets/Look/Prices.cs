using System.Globalization;

namespace Morvane.Engine;

/// <summary>Prices that the player cannot pay are red, wherever they stand.</summary>
public static class Prices
{
    static readonly PerRun<Func<string, int>?> held = new(() => null);

    /// <summary>How much of "gold" or "cash" the player has. Without it no price is too high.</summary>
    public static Func<string, int>? Held { get => held.Value; set => held.Value = value; }

    /// <param name="price">Digits, with their thousands parted or without. What is given, such as "+100", is no price.</param>
    public static bool IsTooHigh(string money, string price) =>
        Held is { } purse && int.TryParse(price, NumberStyles.AllowThousands, Language.Numbers, out int amount) && amount > purse(money);
}
