namespace QProject;

public sealed class ConfigWeaponSkinConvert : GConfigDataTable<WeaponSkinConvertRecord>
{
    protected override void OnDataLoaded() => RebuildIndexField<string>(nameof(WeaponSkinConvertRecord.picName));

    public WeaponSkinConvertRecord? GetSkinConvertRecord(string picName, int index) =>
        records.Find(skin => skin.picName == picName && skin.index == index);
}
