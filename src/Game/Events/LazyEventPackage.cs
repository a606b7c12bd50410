namespace QProject;

/// <summary>Products for live events that the store sells.</summary>
public enum LazyEventPackage
{
    PileOfTokens = 0,
    BagOfTokens = 1,
    SkinPack1 = 2,
    SkinPack2 = 3,
    SkinPackOffer1 = 4,
    SkinPackOffer2 = 5,
    X2Token = 6,
    GunPiece = 7,
    EventPoint = 8,
    GachaTicket = 9,
    BullseyeTicket = 10,
    Glove = 11,
}
