namespace QProject;

/// <summary>All products that the store sells or has sold.</summary>
public sealed class ConfigProduct : GConfigDataTable<ProductRecord>
{
    protected override void OnDataLoaded()
    {
        RebuildIndexField<string>(nameof(ProductRecord.id));
        RebuildIndexField<PurchaseItems>(nameof(ProductRecord.item));
    }

    public ProductRecord? GetConfigById(string id) => FindRecordByIndex(nameof(ProductRecord.id), id);

    /// <summary>Returns the product for an item, with its current id.</summary>
    public ProductRecord? GetConfigByItem(PurchaseItems item) =>
        Enum.IsDefined(item) ? FindRecordByIndex(nameof(ProductRecord.item), item) : null;
}
