namespace QProject;

public abstract partial class WeaponTable<TGun>
{
    public int GetMaxLevelUnlock() => records.Select(gun => gun.UnlockLevel).Append(0).Max();

    /// <summary>
    /// Returns the first of the guns that are unlocked next, or of the last ones if
    /// all are unlocked. Empty if there is none.
    /// </summary>
    public string GetNextNameGunpicGunRecommend(int level, out int idGunRecommend)
    {
        int next = records.Select(gun => gun.UnlockLevel).Where(unlock => unlock > level)
            .DefaultIfEmpty(GetMaxLevelUnlock()).Min();
        return Name(level >= 1 && next > 1 ? records.Find(gun => gun.UnlockLevel == next) : null, out idGunRecommend);
    }
}
