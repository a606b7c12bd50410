namespace QProject;

// The skins of each gun, by their numbers in the tables.
public static partial class GunInfos
{
    public enum Skin_M1911 { GOLD = 1 }

    public enum Skin_MP5 { GOLD = 1 }

    public enum Skin_M3S90 { GOLD = 1 }

    public enum Skin_P90 { GOLD = 1, StPATRICK2017 = 2, Toxic = 3, BORYEONGMUD = 4, FIREWORK2017 = 5 }

    public enum Skin_MAGNUM
    {
        HALLOWEEN2016 = 1, GOLD = 2, EASTER2017 = 3, ANNIVERSARY3YEARS = 4, CALGARYSTAMPEDE2017 = 5, REDLINE = 6, BURNINGMAN2017 = 7,
        MIDAUTUMN2017 = 8, THANKSGIVING2017 = 9,
    }

    public enum Skin_XM1014
    {
        XMAS2016 = 1, GOLD = 2, APRILFOOL2017 = 3, MEMORIALDAY2017 = 4, SUMMER2017 = 5, OKTOBERFEST2017 = 6, MODERNWAR2017 = 7,
    }

    public enum Skin_AK47 { GOLD = 1, REDLINE = 2, HALLOWEEN2017 = 3 }

    public enum Skin_FLAMETHROWER { XMAS2016 = 1, MAYDAY2017 = 2, LIVINGHELL2017 = 3, NAPOLEON2017 = 4 }

    public enum Skin_MINIGUN { TOXIC2017 = 1, CALGARYSTAMPEDE2017 = 2, SUMMER2017 = 3, NAPOLEON2017 = 4 }

    public enum Skin_MGL { XMAS2016 = 1, MAYDAY2017 = 2, LIVINGHELL2017 = 3, MIDAUTUMN2017 = 4, THANKSGIVING2017 = 5 }

    public enum Skin_AC12
    {
        HALLOWEEN2016 = 1, StPATRICK2017 = 2, EASTER2017 = 3, ANNIVERSARY3YEARS = 4, BORYEONGMUD = 5, FIREWORK2017 = 6, MODERNWAR2017 = 8,
    }

    public enum Skin_SOUNDBREAKER
    {
        XMAS2016 = 1, APRILFOOL2017 = 2, MEMORIALDAY2017 = 3, BURNINGMAN2017 = 4, OKTOBERFEST2017 = 5, HALLOWEEN2017 = 6,
    }
}
