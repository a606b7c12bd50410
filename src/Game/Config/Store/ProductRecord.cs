namespace QProject;

/// <summary>A product for real money, with its price and contents.</summary>
public sealed class ProductRecord
{
    public const PurchaseItems NoItem = (PurchaseItems)(-1);

    /// <summary>Its id in the stores.</summary>
    [Unique] public string id;

    /// <summary>
    /// Products that were renamed have a row for each id, all with the same item. The first one has the current id.
    /// </summary>
    [Blank(NoItem)] public PurchaseItems item;

    /// <summary>The list price in US cents; below 0 for a live event's product.</summary>
    [Blank(-1)] public int cents;

    /// <summary>Position among the products that the payment service is started with; 0 if it is not one of them.</summary>
    [Blank(0)] public byte order;

    /// <summary>US dollars that a purchase adds to the total that the player has spent.</summary>
    [Blank(0)] public float dollars;
    [Blank(ProductGrant.OfEvent)] public ProductGrant gives;

    /// <summary>The kind of offer that contains the product's pack, for players and for test accounts.</summary>
    [Blank(RecommendPackMng.TYPE.OTHER)] public RecommendPackMng.TYPE family, testers;

    /// <summary>Skins as "gun:skin" separated by ";", a boost, the id of a glove, or a number of tokens or gold.</summary>
    public string contents;

    /// <summary>The type of a live event's sale in reports.</summary>
    [Blank(LazyEventPackage.PileOfTokens)] public LazyEventPackage sale;

    /// <summary>The names of the contents in reports.</summary>
    public string reported;
}
