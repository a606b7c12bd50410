namespace QProject;

/// <summary>The gold that replaces a skin in a reward if the player already owns it.</summary>
public sealed class ConfigWeaponSkinConvert : GConfigDataTable<WeaponSkinConvertRecord>
{
    protected override void OnDataLoaded() => RebuildIndexField<string>(nameof(WeaponSkinConvertRecord.picName));

    public WeaponSkinConvertRecord? GetSkinConvertRecord(string picName, int index) =>
        records.Find(skin => skin.picName == picName && skin.index == index);
}
