namespace QProject;

/// <summary>Animations that the shop plays while a gun is upgraded.</summary>
public sealed class ConfigWeaponUpgradeEffect : GConfigDataTable<ConfigWeaponUpgradeEffectRecord>
{
    protected override void OnDataLoaded() => RebuildIndexField<int>(nameof(ConfigWeaponUpgradeEffectRecord.idItem));

    public ConfigWeaponUpgradeEffectRecord? GetConfigByID(int itemId) =>
        FindRecordByIndex(nameof(ConfigWeaponUpgradeEffectRecord.idItem), itemId);
}
