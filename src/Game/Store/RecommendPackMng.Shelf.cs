using Morvane.Engine;

namespace QProject;

// How offers lie on a shelf: which of their packs, and for how long.
public sealed partial class RecommendPackMng
{
    /// <summary>What the store lists: what is offered now, or everything for test accounts.</summary>
    public List<RecommendPackID> GetShownOffers() => Game.isAccountAllowCheat ? GetRecommendPackFullForCheat() : GetRecommendPack();

    /// <summary>The packs of an offer that can be bought now.</summary>
    public static List<RecommendPackRecord> GetShownPacks(RecommendPackID offer) => offer.type switch
    {
        _ when Game.isAccountAllowCheat => GetConfigRecommendSet(offer.type)!.PacksOf(offer.packID),
        TYPE.STARTER => Game.GetPromoRecommend(offer.packID, (int)TYPE.STARTER),
        TYPE.PERMANENT when !SpecialCondition.IsShowPackForUnpaidUser(offer.packID) => [],
        _ => GetConfigRecommendSet(offer.type)!.PacksOf(offer.packID),
    };

    /// <summary>Ticks for which an offer is still there; 0 for one that stays.</summary>
    public static long GetRemainTicks(RecommendPackID offer) => offer.type switch
    {
        _ when Game.isAccountAllowCheat => 0,
        TYPE.STARTER when Tables.configRecommend_Starter.GetConfigById(offer.packID) is { } starter => TicksLeft(Record.lastTimeOpenPromoPack, starter),
        TYPE.EVENT_SKIN => Math.Max(0, Server.GetRemainTicksOfCurrentEventSkinPackOffers()),
        TYPE.SPECIALOFFERS => Server.GetRemainTicksOfCurrentSpecialOffers(),
        TYPE.SPECIALOFFERSFORM2 => Server.GetRemainTicksOfCurrentSpecialOffersForm2(),
        TYPE.STATIC_SELLING => Server.GetRemainTicksOfCurrentStaticSelling(),
        _ => 0,
    };

    /// <param name="start">By the device's clock.</param>
    public static long TicksLeft(long start, RecommendRecord offer) => start + offer.lifeTime * TimeSpan.TicksPerSecond - Clock.LocalNow.Ticks;
}
