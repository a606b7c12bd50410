namespace QProject;

/// <summary>Something that the player received or spent in a purchase.</summary>
public sealed partial class DNAPackageReward(DNAPackageType pType, string itName, string itType, int itAmount)
{
    public string itemName = itName;
    public int itemAmount = itAmount;

    /// <summary>Returns the entry for a price.</summary>
    public static DNAPackageReward FromPrice(PriceType currency, int amount) => new(DNAPackageType.VIRTUAL_CURRENCIES,
        currency == PriceType.PriceTypePay ? "GOLD" : "GAME_CASH", "PREMIUM", amount);
}
