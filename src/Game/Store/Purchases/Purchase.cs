namespace QProject;

/// <summary>A paid product on its way to the player.</summary>
/// <param name="id">The product as the store named it.</param>
public sealed class Purchase(string id)
{
    public string Id { get; } = id;

    /// <summary>The product's id without what some stores put behind it.</summary>
    public string Sku { get; } = QUtil.TrimAppleStorePurchaseId(id);

    /// <summary>Null for one that only a live event can know.</summary>
    public ProductRecord? Product => Tables.configProduct.GetConfigById(Sku);

    public int Cents => PaymentController.GetRealCurrencies(Sku);

    /// <summary>The player has got something.</summary>
    public bool HasGiven { get; set; }

    /// <summary>What it gave, as analytics lists it.</summary>
    public List<DNAPackageReward> Received { get; } = [];

    /// <summary>Its row in the table of plain packs, if it has one there.</summary>
    public PackConfig? Row { get; set; }

    public TrackingManager.GAItemType Kind { get; set; } = TrackingManager.GAItemType.PROMOPACK;
}
