namespace QProject;

/// <summary>Animations that the shop plays while a gun is upgraded.</summary>
public sealed class ConfigWeaponUpgradeEffect : GConfigDataTable<ConfigWeaponUpgradeEffectRecord>
{
    protected override void OnDataLoaded() => RebuildIndexField<int>(nameof(ConfigWeaponUpgradeEffectRecord.idItem));

    public ConfigWeaponUpgradeEffectRecord? GetConfigByID(int itemid) =>
        FindRecordByIndex(nameof(ConfigWeaponUpgradeEffectRecord.idItem), itemid);
}
