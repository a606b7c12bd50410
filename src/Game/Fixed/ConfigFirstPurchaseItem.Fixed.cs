namespace QProject;

public sealed partial class ConfigFirstPurchaseItem
{
    public FirstPurchaseItemRecord? GetConfigByIndex(byte index) =>
        FindRecordByIndex(nameof(FirstPurchaseItemRecord.index), index);
}
