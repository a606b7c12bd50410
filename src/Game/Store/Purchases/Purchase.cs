namespace QProject;

/// <summary>A paid product while it is being granted.</summary>
/// <param name="id">The product id as reported by the store.</param>
public sealed class Purchase(string id)
{
    public string Id { get; } = id;

    /// <summary>The product id without the suffix that some stores add.</summary>
    public string Sku { get; } = QUtil.TrimAppleStorePurchaseId(id);

    /// <summary>Null for a product that only a live event defines.</summary>
    public ProductRecord? Product => Tables.configProduct.GetConfigById(Sku);

    public int Cents => PaymentController.GetRealCurrencies(Sku);

    /// <summary>Whether the player has received something.</summary>
    public bool HasGrantedItems { get; set; }

    /// <summary>What the product gave, as reported to analytics.</summary>
    public List<DNAPackageReward> Received { get; } = [];

    /// <summary>The row in the table of basic packs, if there is one.</summary>
    public PackConfig? Row { get; set; }

    public TrackingManager.GAItemType Kind { get; set; } = TrackingManager.GAItemType.PROMOPACK;
}
