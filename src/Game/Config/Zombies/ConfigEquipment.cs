namespace QProject;

/// <summary>Hats and shields of zombies.</summary>
public sealed class ConfigEquipment : GConfigDataTable<EquipmentItem>
{
    protected override void OnDataLoaded() => RebuildIndexField<ushort>(nameof(EquipmentItem.EquipmentId));

    public EquipmentItem? GetEquipmentItem(ushort equipId) => FindRecordByIndex(nameof(EquipmentItem.EquipmentId), equipId);
}
