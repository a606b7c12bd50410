namespace QProject;

public abstract partial class WeaponTable<TGun>
{
    public int GetMaxLevelUnlock() => records.Select(gun => gun.UnlockLevel).Append(0).Max();

    /// <summary>The first gun of those that unlock next; once all are open, the first of the last. Empty without one.</summary>
    public string GetNextNameGunpicGunRecommend(int level, out int idGunRecommend)
    {
        int next = records.Select(gun => gun.UnlockLevel).Where(unlock => unlock > level)
            .DefaultIfEmpty(GetMaxLevelUnlock()).Min();
        return Name(level >= 1 && next > 1 ? records.Find(gun => gun.UnlockLevel == next) : null, out idGunRecommend);
    }
}
