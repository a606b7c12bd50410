namespace QProject;

public static partial class GunInfos
{
    /// <summary>Index of the weakest gun that has its own cash offer.</summary>
    public static int idGunBeginHaveSpecialCashOffer => GetStrengthRank((int)GUNID.McMilanCS5);
}
