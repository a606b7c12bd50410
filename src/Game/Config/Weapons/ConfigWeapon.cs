namespace QProject;

public sealed class ConfigWeapon() : WeaponTable<ItemConfig>("ConfigItem")
{
    /// <summary>The numbers of all guns but the sniper's rifle, from the weakest to the strongest: so the table has them.</summary>
    public List<int> ByStrength { get; private set; } = [];

    protected override void OnDataLoaded()
    {
        base.OnDataLoaded();
        ByStrength = [.. records.Select(static gun => gun.idItem).Where(static gun => gun != (int)GunInfos.GUNID.Sniper_AWM)];
    }

    /// <summary>-1 for an unknown gun.</summary>
    public int GetLevelUnlockByID(GunInfos.GUNID gunid) => records.Find(gun => gun.idItem == (int)gunid)?.levelUnlock ?? -1;

    public string? GetPicNameFromID(int itemID) => GetConfigByID(itemID)?.picName;
}
