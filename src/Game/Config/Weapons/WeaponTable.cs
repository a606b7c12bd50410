namespace QProject;

/// <summary>A list of guns, in the order in which the shop shows them.</summary>
public abstract class WeaponTable<TGun>(string name) : GConfigDataTable<TGun>(name) where TGun : class, IGunRow, new()
{
    protected override void OnDataLoaded()
    {
        RebuildIndexField<int>(nameof(ItemConfig.idItem));
        RebuildIndexField<string>(nameof(ItemConfig.picName));
    }

    public TGun? GetConfigByID(int idItem) => FindRecordByIndex(nameof(ItemConfig.idItem), idItem);

    public TGun? GetConfigByName(string name) => FindRecordByIndex(nameof(ItemConfig.picName), name);

    public List<TGun> GetAllConfig() => records;

    /// <summary>The guns of a new player.</summary>
    public List<TGun> GetAllConfigDefault() => records.FindAll(gun => gun.IsStartingGun);

    public int GetMaxLevelUnlock() => records.Select(gun => gun.UnlockLevel).Append(0).Max();

    /// <summary>The first gun of those that unlock next; once all are open, the first of the last. Empty without one.</summary>
    public string GetNextNameGunpicGunRecommend(int level, out int idGunRecommend)
    {
        int next = records.Select(gun => gun.UnlockLevel).Where(unlock => unlock > level)
            .DefaultIfEmpty(GetMaxLevelUnlock()).Min();
        return Name(level >= 1 && next > 1 ? records.Find(gun => gun.UnlockLevel == next) : null, out idGunRecommend);
    }

    /// <summary>The gun that the next level unlocks, empty without one.</summary>
    public string GetNextNameGunpicGunUnlock(int level, out int idGunRecommend) =>
        Name(level >= 1 ? records.Find(gun => gun.UnlockLevel == level + 1) : null, out idGunRecommend);

    static string Name(TGun? gun, out int id)
    {
        id = gun?.Id ?? 0;
        return gun?.Picture ?? "";
    }
}
