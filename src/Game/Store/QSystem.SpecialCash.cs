using static QProject.GunInfos.GUNID;

namespace QProject;

// Special cash offers: more cash than usual, for a limited time, for players who lack cash for a strong gun.
public sealed partial class QSystem
{
    static ConfigRecommend SpecialCashOffers => Tables.configSuggestionCash;

    public long GetRemainTicksOfSpecialCashPack() => userData.lastTimeOpenSpecialCashPack == 0 || SpecialCashOffers.GetConfigById(0) is not { } offer
        ? 0
        : RecommendPackMng.GetTicksLeft(userData.lastTimeOpenSpecialCashPack, offer);

    public bool IsSpecialCashPackVisible() => GetRemainTicksOfSpecialCashPack() > 0;

    /// <summary>Returns the current offer, if there is one.</summary>
    public List<RecommendPackID> GetSpecialCashPackFromUserData() => IsSpecialCashPackVisible() && userData.curIdSpecialCashPackByGun > 0
        ? [new(RecommendPackMng.TYPE.SPEICAL_CASH, userData.curIdSpecialCashPackByGun)]
        : [];

    public List<RecommendPackID> GetSpecialCashPackFullForCheat() =>
        [.. Enumerable.Range(0, SpecialCashOffers.count).Select(static offer => new RecommendPackID(RecommendPackMng.TYPE.SPEICAL_CASH, offer))];

    /// <summary>Ends the offer. The caller has to save the record.</summary>
    public void ResetHistorySpecialCashPack()
    {
        userData.lastTimeOpenSpecialCashPack = 0;
        userData.curIdSpecialCashPackByGun = -1;
        Screens.ExistingStore?.ShowBadges();
    }

    /// <summary>
    /// Returns the player's strongest gun that is not excluded. If there is none, returns the weakest automatic gun.
    /// </summary>
    public int GetStrongestGunIdInStock(params ReadOnlySpan<GunInfos.GUNID> excludedIds) => GunInfos.mapGunIds[FindStrongestIndex(excludedIds)];

    /// <summary>
    /// Guns with their own offer, in the order of the offers' numbers. For a gun between two of
    /// them, the offer of the weaker one is used.
    /// </summary>
    static readonly GunInfos.GUNID[] gunsWithCashOffer = [McMilanCS5, M249, Laser, Minigun, MGL, AC12, SoundBreaker];

    /// <summary>Returns the offer for the player's strongest gun; 0 if that is too weak.</summary>
    public int GetCashOfferTypeForStrongestGunInStock()
    {
        int strongest = FindStrongestIndex([Crossbow_001]);
        return gunsWithCashOffer.Count(gun => GunInfos.GetStrengthRank((int)gun) <= strongest);
    }

    int FindStrongestIndex(ReadOnlySpan<GunInfos.GUNID> excludedIds)
    {
        for (int index = GunInfos.mapGunIds.Count - 1; index >= 0; index--)
            if (CheckHaveGun(GunInfos.mapGunIds[index]) && !excludedIds.Contains((GunInfos.GUNID)GunInfos.mapGunIds[index]))
                return index;
        return 1;
    }
}
