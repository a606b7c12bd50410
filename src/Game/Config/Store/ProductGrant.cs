namespace QProject;

/// <summary>The ways in which a product becomes what it promises.</summary>
public enum ProductGrant
{
    /// <summary>Whatever the live event says that sells it; without one, nothing.</summary>
    OfEvent,
    /// <summary>Nothing: the product is known, and not on sale.</summary>
    Nothing,
    Gold,
    /// <summary>Gold now, and more on each of the next days.</summary>
    DailyGold,
    Cash,
    /// <summary>A pack of the offers.</summary>
    Pack,
    SmallOffer,
    NormalOffer,
    SmallOfferForm2,
    NormalOfferForm2,
    SpecialCash,
    Boost,
    EventTokens,
    /// <summary>One of the two skins of a live event.</summary>
    EventSkin,
    SkinPair,
    Skin,
    Glove,
    /// <summary>The gold of a sale that is over.</summary>
    SaleOff,
}
