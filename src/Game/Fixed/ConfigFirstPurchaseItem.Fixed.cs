namespace QProject;

// Callers outside the game rely on these names.
public sealed partial class ConfigFirstPurchaseItem
{
    public FirstPurchaseItemRecord? GetConfigByIndex(byte index) =>
        FindRecordByIndex(nameof(FirstPurchaseItemRecord.index), index);
}
