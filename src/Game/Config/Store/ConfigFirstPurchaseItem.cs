namespace QProject;

public sealed class ConfigFirstPurchaseItem : GConfigDataTable<FirstPurchaseItemRecord>
{
    protected override void OnDataLoaded() => RebuildIndexField<byte>(nameof(FirstPurchaseItemRecord.index));

    public FirstPurchaseItemRecord? GetConfigByIndex(byte index) =>
        FindRecordByIndex(nameof(FirstPurchaseItemRecord.index), index);

    public List<FirstPurchaseItemRecord> GetListItem() => records;
}
