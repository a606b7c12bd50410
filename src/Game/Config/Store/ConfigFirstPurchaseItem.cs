namespace QProject;

/// <summary>Items that the player gets with the first purchase.</summary>
public sealed partial class ConfigFirstPurchaseItem : GConfigDataTable<FirstPurchaseItemRecord>
{
    protected override void OnDataLoaded() => RebuildIndexField<byte>(nameof(FirstPurchaseItemRecord.index));

    public List<FirstPurchaseItemRecord> GetListItem() => records;
}
