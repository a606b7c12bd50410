namespace QProject;

/// <summary>The ids and names of the guns, and their order by strength.</summary>
public static partial class GunInfos
{
    /// <summary>Ids of the guns. Tables and saves contain these numbers.</summary>
    public enum GUNID
    {
        MP5 = 1,
        M1911 = 2,
        Magnum = 3,
        P90 = 4,
        FlameThrower = 5,
        XM1014 = 7,
        Minigun = 8,
        M3S90 = 9,
        AK47 = 10,
        M249 = 11,
        AC12 = 12,
        MGL = 13,
        Laser = 14,
        McMilanCS5 = 15,
        SoundBreaker = 16,
        Sniper_AWM = 17,
        Crossbow_001 = 18,
    }
}
