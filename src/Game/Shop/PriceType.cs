namespace QProject;

/// <summary>The currency of a price.</summary>
public enum PriceType
{
    Unknown = -1,
    /// <summary>Gold.</summary>
    PriceTypePay = 1,
    /// <summary>Cash.</summary>
    PriceTypeGame = 2,
    PriceCanNotBuy = 3,
}
