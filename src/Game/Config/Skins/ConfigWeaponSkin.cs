namespace QProject;

/// <summary>The skins of guns.</summary>
public sealed class ConfigWeaponSkin : GConfigDataTable<WeaponSkinRecord>
{
    /// <summary>For fast access, because it is needed at every shot.</summary>
    readonly Dictionary<(string, int), WeaponSkinRecord> skinsByGunAndIndex = [];

    protected override void OnDataLoaded()
    {
        RebuildIndexField<string>(nameof(WeaponSkinRecord.picName));
        foreach (var skin in records)
            skinsByGunAndIndex[(skin.picName, skin.index)] = skin;
    }

    /// <summary>Returns the skins of a gun by index, without its default look.</summary>
    public Dictionary<int, WeaponSkinRecord> GetSkinRecords(string picName)
    {
        var skins = new Dictionary<int, WeaponSkinRecord>();
        foreach (var skin in records)
            if (skin.picName == picName && skin.index > 0)
                skins[skin.index] = skin;
        return skins;
    }

    public WeaponSkinRecord? GetSkinRecord(string picName, int index) =>
        records.Find(skin => skin.picName == picName && skin.index == index);

    /// <summary>Returns the skin in use on a gun; null for its default look.</summary>
    public WeaponSkinRecord? GetSkinInUse(string picName) =>
        Game.SkinInUse(picName) is > 0 and var skin ? skinsByGunAndIndex.GetValueOrDefault((picName, skin)) : null;
}
