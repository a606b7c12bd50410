namespace QProject;

/// <summary>One thing that a purchase gave or took.</summary>
public sealed class DNAPackageReward(DNAPackageType pType, string itName, string itType, int itAmount)
{
    public DNAPackageType packageType = pType;
    public string itemName = itName;
    public string itemType = itType;
    public int itemAmount = itAmount;

    /// <summary>A price that was paid.</summary>
    public static DNAPackageReward Money(PriceType currency, int amount) => new(DNAPackageType.VIRTUAL_CURRENCIES,
        currency == PriceType.PriceTypePay ? "GOLD" : "GAME_CASH", "PREMIUM", amount);
}
