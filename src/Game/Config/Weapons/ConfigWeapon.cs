namespace QProject;

/// <summary>The guns in the shop.</summary>
public sealed class ConfigWeapon() : WeaponTable<ItemConfig>("ConfigItem")
{
    /// <summary>
    /// Ids of all guns except the sniper rifle, from the weakest to the strongest, which is their order in the table.
    /// </summary>
    public List<int> ByStrength { get; private set; } = [];

    protected override void OnDataLoaded()
    {
        base.OnDataLoaded();
        ByStrength = [.. records.Select(static gun => gun.idItem).Where(static gun => gun != (int)GunInfos.GUNID.Sniper_AWM)];
    }

    /// <summary>Returns -1 for an unknown gun.</summary>
    public int GetLevelUnlockByID(GunInfos.GUNID gunid) => records.Find(gun => gun.idItem == (int)gunid)?.levelUnlock ?? -1;

    public string? GetPicNameFromID(int itemID) => GetConfigByID(itemID)?.picName;
}
