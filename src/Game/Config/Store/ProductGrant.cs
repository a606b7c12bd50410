namespace QProject;

/// <summary>What a product gives.</summary>
public enum ProductGrant
{
    /// <summary>Defined by the live event that sells it; nothing without such an event.</summary>
    OfEvent,
    /// <summary>Nothing, because the product is known but not for sale.</summary>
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
