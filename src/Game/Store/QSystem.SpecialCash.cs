using static QProject.GunInfos.GUNID;

namespace QProject;

// Whoever lacks cash for a strong gun is offered more of it for a while.
public sealed partial class QSystem
{
    static ConfigRecommend SpecialCashOffers => Tables.configSuggestionCash;

    public long GetRemainTicksOfSpecialCashPack() => userData.lastTimeOpenSpecialCashPack == 0 || SpecialCashOffers.GetConfigById(0) is not { } offer
        ? 0
        : RecommendPackMng.TicksLeft(userData.lastTimeOpenSpecialCashPack, offer);

    public bool IsSpecialCashPackVisible() => GetRemainTicksOfSpecialCashPack() > 0;

    /// <summary>The offer that runs, if there is one.</summary>
    public List<RecommendPackID> GetSpecialCashPackFromUserData() => IsSpecialCashPackVisible() && userData.curIdSpecialCashPackByGun > 0
        ? [new(RecommendPackMng.TYPE.SPEICAL_CASH, userData.curIdSpecialCashPackByGun)]
        : [];

    public List<RecommendPackID> GetSpecialCashPackFullForCheat() =>
        [.. Enumerable.Range(0, SpecialCashOffers.count).Select(static offer => new RecommendPackID(RecommendPackMng.TYPE.SPEICAL_CASH, offer))];

    /// <summary>Ends the offer. The caller saves.</summary>
    public void ResetHistorySpecialCashPack()
    {
        userData.lastTimeOpenSpecialCashPack = 0;
        userData.curIdSpecialCashPackByGun = -1;
        Screens.ShownStore?.ShowBadges();
    }

    /// <summary>The strongest gun that the player owns, apart from some; the weakest automatic one when there is none.</summary>
    public int GetStrongestGunIdInStock(params ReadOnlySpan<GunInfos.GUNID> excludedIds) => GunInfos.mapGunIds[StrongestPlace(excludedIds)];

    /// <summary>The guns with an offer of their own, by the number of that. Who has one between two of them gets the weaker one's.</summary>
    static readonly GunInfos.GUNID[] withSpecialCash = [McMilanCS5, M249, Laser, Minigun, MGL, AC12, SoundBreaker];

    /// <summary>The offer for the player's strongest gun; 0 for one that is too weak.</summary>
    public int GetCashOfferTypeForStrongestGunInStock()
    {
        int strongest = StrongestPlace([Crossbow_001]);
        return withSpecialCash.Count(gun => GunInfos.PlaceOf((int)gun) <= strongest);
    }

    int StrongestPlace(ReadOnlySpan<GunInfos.GUNID> excludedIds)
    {
        for (int place = GunInfos.mapGunIds.Count - 1; place >= 0; place--)
            if (CheckHaveGun(GunInfos.mapGunIds[place]) && !excludedIds.Contains((GunInfos.GUNID)GunInfos.mapGunIds[place]))
                return place;
        return 1;
    }
}
