namespace QProject;

/// <summary>What each upgrade past the last level in the table adds to a gun.</summary>
public sealed class ConfigUpgradeWeaponLoopInfi : GConfigDataTable<UpgradeWeaponLoopInfiRecord>
{
    protected override void OnDataLoaded() => RebuildIndexField<byte>(nameof(UpgradeWeaponLoopInfiRecord.idItem));

    public UpgradeWeaponLoopInfiRecord? GetConfigByID(byte idItem) =>
        FindRecordByIndex(nameof(UpgradeWeaponLoopInfiRecord.idItem), idItem);
}
