namespace QProject;

/// <summary>A paid product on its way to the player.</summary>
/// <param name="id">The product as the store named it.</param>
/// <param name="product">Null for one that only a live event can know.</param>
public sealed class Purchase(string id, ProductRecord? product)
{
    public string Id { get; } = id;

    public ProductRecord? Product { get; } = product;

    public PurchaseItems Item => Product?.item ?? ProductRecord.NoItem;

    public float Price => PaymentController.GetRealCurrencies(Id) / 100f;

    /// <summary>The player has got something.</summary>
    public bool HasGiven { get; set; }

    /// <summary>What it gave, as analytics lists it.</summary>
    public List<DNAPackageReward> Received { get; } = [];

    /// <summary>Its row in the table of plain packs, if it has one there.</summary>
    public PackConfig? Row { get; set; }

    public TrackingManager.GAItemType Kind { get; set; } = TrackingManager.GAItemType.PROMOPACK;
}
