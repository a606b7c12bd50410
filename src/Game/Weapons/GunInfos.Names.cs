namespace QProject;

// A gun's name is that of its picture. Rewards and skins are looked up by it.
public static partial class GunInfos
{
    public const string M1911 = "M1911", MP5 = "MP5", M3S90 = "M3S90", P90 = "P90", MAGNUM = "Magnum", XM1014 = "XM1014", AK47 = "AK47",
        FLAMETHROWER = "FlameThrower", McMILANCS5 = "Mc Milan CS5", M249 = "M249", LASER = "Laser", MINIGUN = "Minigun", MGL = "MGL",
        AC12 = "AC12", SOUNDBREAKER = "Sound Breaker", SNIPER = "Sniper", CROSSBOW001 = "Crossbow 001";

    /// <summary>Ids of the guns from the weakest to the strongest, without the sniper rifle, which is only lent.</summary>
    public static IReadOnlyList<int> mapGunIds => Tables.configItem.ByStrength;

    /// <summary>Returns the position of a gun in <see cref="mapGunIds"/>; -1 for none.</summary>
    public static int GetStrengthRank(int gun) => Tables.configItem.ByStrength.IndexOf(gun);

    /// <summary>The server writes two names without their spaces.</summary>
    public static string GetCorrectGunName(string nameFromServer) => nameFromServer switch
    {
        "McMilanCS5" => McMILANCS5,
        "SoundBreaker" => SOUNDBREAKER,
        _ => nameFromServer,
    };

    public static bool IsValidGunName(string name) => Tables.configItem.GetConfigByName(name) != null;
}
