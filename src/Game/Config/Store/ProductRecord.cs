namespace QProject;

/// <summary>Something that real money buys: its price, and what it gives.</summary>
public sealed class ProductRecord
{
    public const PurchaseItems NoItem = (PurchaseItems)(-1);

    /// <summary>The name under which stores know it.</summary>
    [Unique] public string id;

    /// <summary>Products that were sold under another name before share the item of the one that follows them.</summary>
    [Blank(NoItem)] public PurchaseItems item;

    /// <summary>The list price in US cents; below 0 for a live event's product.</summary>
    [Blank(-1)] public int cents;

    /// <summary>The product's place among those with which the payment service starts, 0 for none.</summary>
    [Blank(0)] public byte order;

    /// <summary>What a purchase adds to the money that the player has spent.</summary>
    [Blank(0)] public float dollars;
    [Blank(ProductGrant.OfEvent)] public ProductGrant gives;

    /// <summary>The kind of offer whose packs sell the product, for players and for test accounts.</summary>
    [Blank(RecommendPackMng.TYPE.OTHER)] public RecommendPackMng.TYPE family, testers;

    /// <summary>Skins as "gun:skin" with ";" between them, a boost, a number of tokens or that of a glove.</summary>
    public string contents;

    /// <summary>How a live event's sale is reported, and the names of what it gave.</summary>
    [Blank(LazyEventPackage.PileOfTokens)] public LazyEventPackage sale;
    public string reported;
}
