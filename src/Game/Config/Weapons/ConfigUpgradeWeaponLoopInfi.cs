namespace QProject;

public sealed class ConfigUpgradeWeaponLoopInfi : GConfigDataTable<UpgradeWeaponLoopInfiRecord>
{
    protected override void OnDataLoaded() => RebuildIndexField<byte>(nameof(UpgradeWeaponLoopInfiRecord.idItem));

    public UpgradeWeaponLoopInfiRecord? GetConfigByID(byte idItem) =>
        FindRecordByIndex(nameof(UpgradeWeaponLoopInfiRecord.idItem), idItem);
}
