using Morvane.Engine;

namespace QProject;

// How offers are listed: which packs, and for how long.
public sealed partial class RecommendPackMng
{
    /// <summary>Returns the offers that the store lists: the current ones, or all of them for test accounts.</summary>
    public List<RecommendPackID> GetShownOffers() => Game.isAccountAllowCheat ? GetRecommendPackFullForCheat() : GetRecommendPack();

    /// <summary>Returns the packs of an offer that can be bought now.</summary>
    public static List<RecommendPackRecord> GetShownPacks(RecommendPackID offer) => offer.type switch
    {
        _ when Game.isAccountAllowCheat => GetConfigRecommendSet(offer.type)!.GetPacks(offer.packID),
        TYPE.STARTER => Game.GetPromoRecommend(offer.packID, (int)TYPE.STARTER),
        TYPE.PERMANENT when !SpecialCondition.IsShowPackForUnpaidUser(offer.packID) => [],
        _ => GetConfigRecommendSet(offer.type)!.GetPacks(offer.packID),
    };

    /// <summary>Returns the remaining time of an offer in ticks; 0 if it has no limit.</summary>
    public static long GetRemainTicks(RecommendPackID offer) => offer.type switch
    {
        _ when Game.isAccountAllowCheat => 0,
        TYPE.STARTER when Tables.configRecommend_Starter.GetConfigById(offer.packID) is { } starter => GetTicksLeft(Record.lastTimeOpenPromoPack, starter),
        TYPE.EVENT_SKIN => Math.Max(0, Server.GetRemainTicksOfCurrentEventSkinPackOffers()),
        TYPE.SPECIALOFFERS => Server.GetRemainTicksOfCurrentSpecialOffers(),
        TYPE.SPECIALOFFERSFORM2 => Server.GetRemainTicksOfCurrentSpecialOffersForm2(),
        TYPE.STATIC_SELLING => Server.GetRemainTicksOfCurrentStaticSelling(),
        _ => 0,
    };

    /// <param name="start">Ticks of local time.</param>
    public static long GetTicksLeft(long start, RecommendRecord offer) => start + offer.lifeTime * TimeSpan.TicksPerSecond - Clock.LocalNow.Ticks;
}
