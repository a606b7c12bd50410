namespace QProject;

public sealed class ConfigWeaponSkin : GConfigDataTable<WeaponSkinRecord>
{
    /// <summary>For those who ask at every shot.</summary>
    readonly Dictionary<(string, int), WeaponSkinRecord> byIndex = [];

    protected override void OnDataLoaded()
    {
        RebuildIndexField<string>(nameof(WeaponSkinRecord.picName));
        foreach (var skin in records)
            byIndex[(skin.picName, skin.index)] = skin;
    }

    /// <summary>The skins of a gun by their index, without its own look.</summary>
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

    /// <summary>The skin that the player has put on a gun; null for its own look.</summary>
    public WeaponSkinRecord? GetSkinInUse(string picName) =>
        Game.SkinInUse(picName) is > 0 and var skin ? byIndex.GetValueOrDefault((picName, skin)) : null;
}
