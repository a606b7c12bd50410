namespace QProject;

/// <summary>One thing that a purchase gave or took.</summary>
public sealed partial class DNAPackageReward(DNAPackageType pType, string itName, string itType, int itAmount)
{
    public string itemName = itName;
    public int itemAmount = itAmount;

    /// <summary>A price that was paid.</summary>
    public static DNAPackageReward Money(PriceType currency, int amount) => new(DNAPackageType.VIRTUAL_CURRENCIES,
        currency == PriceType.PriceTypePay ? "GOLD" : "GAME_CASH", "PREMIUM", amount);
}
