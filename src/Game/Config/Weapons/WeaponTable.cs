namespace QProject;

/// <summary>A table of guns, in the order of the shop.</summary>
public abstract partial class WeaponTable<TGun>(string name) : GConfigDataTable<TGun>(name) where TGun : class, IGunRow, new()
{
    protected override void OnDataLoaded()
    {
        RebuildIndexField<int>(nameof(ItemConfig.idItem));
        RebuildIndexField<string>(nameof(ItemConfig.picName));
    }

    public TGun? GetConfigByID(int idItem) => FindRecordByIndex(nameof(ItemConfig.idItem), idItem);

    public TGun? GetConfigByName(string name) => FindRecordByIndex(nameof(ItemConfig.picName), name);

    public List<TGun> GetAllConfig() => records;

    /// <summary>Returns the guns of a new player.</summary>
    public List<TGun> GetAllConfigDefault() => records.FindAll(gun => gun.IsStartingGun);

    /// <summary>
    /// Returns the <see cref="ItemConfig.picName"/> of the gun that the next rank unlocks; empty if there is none.
    /// </summary>
    public string GetNextNameGunpicGunUnlock(int level, out int idGunRecommend) =>
        Name(level >= 1 ? records.Find(gun => gun.UnlockLevel == level + 1) : null, out idGunRecommend);

    static string Name(TGun? gun, out int id)
    {
        id = gun?.Id ?? 0;
        return gun?.Picture ?? "";
    }
}
