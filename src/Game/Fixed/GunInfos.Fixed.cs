namespace QProject;

public static partial class GunInfos
{
    /// <summary>The place of the weakest gun with an offer of cash of its own.</summary>
    public static int idGunBeginHaveSpecialCashOffer => PlaceOf((int)GUNID.McMilanCS5);
}
