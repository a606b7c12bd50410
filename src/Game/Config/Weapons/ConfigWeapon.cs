namespace QProject;

public sealed class ConfigWeapon() : WeaponTable<ItemConfig>("ConfigItem")
{
    /// <summary>-1 for an unknown gun.</summary>
    public int GetLevelUnlockByID(GunInfos.GUNID gunid) => records.Find(gun => gun.idItem == (int)gunid)?.levelUnlock ?? -1;

    public string? GetPicNameFromID(int itemID) => GetConfigByID(itemID)?.picName;
}
