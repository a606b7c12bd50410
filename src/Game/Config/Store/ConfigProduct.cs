namespace QProject;

/// <summary>Everything that the store sells or once sold.</summary>
public sealed class ConfigProduct : GConfigDataTable<ProductRecord>
{
    protected override void OnDataLoaded()
    {
        RebuildIndexField<string>(nameof(ProductRecord.id));
        RebuildIndexField<PurchaseItems>(nameof(ProductRecord.item));
    }

    public ProductRecord? GetConfigById(string id) => FindRecordByIndex(nameof(ProductRecord.id), id);

    /// <summary>The product under its present name.</summary>
    public ProductRecord? GetConfigByItem(PurchaseItems item) =>
        Enum.IsDefined(item) ? FindRecordByIndex(nameof(ProductRecord.item), item) : null;
}
