namespace QProject;

/// <summary>The simple packs of the store: an amount of one item for a price.</summary>
public sealed partial class ConfigBasicGamePack : GConfigDataTable<PackConfig>
{
    protected override void OnDataLoaded()
    {
        RebuildIndexField<byte>(nameof(PackConfig.index));
        RebuildIndexField<byte>(nameof(PackConfig.typeA));
        RebuildIndexField<short>(nameof(PackConfig.paymentIdx));
    }

    public PackConfig? GetConfigByTypeA(byte itemID) => FindRecordByIndex(nameof(PackConfig.typeA), itemID);

    public PackConfig? GetConfigByPaymentIdx(short paymentIndex) => FindRecordByIndex(nameof(PackConfig.paymentIdx), paymentIndex);
}
