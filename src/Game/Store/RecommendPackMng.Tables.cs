using static QProject.SingletonMono<QProject.ServerConfigManager>;

namespace QProject;

public sealed partial class RecommendPackMng
{
    /// <summary>
    /// Returns the tables of a kind of offer; null if it has none. While the server discounts event
    /// skins, EVENT_SKIN returns the tables with the discounted prices.
    /// </summary>
    public static PackTables? GetConfigRecommendSet(TYPE type)
    {
        var all = Tables;
        return type switch
        {
            TYPE.STARTER => new(all.configRecommend_Starter, all.configRecommendPack_Starter, all.configRecommendPackItem_Starter),
            TYPE.TRIGGER => new(all.configRecommend_Trigger, all.configRecommendPack_Trigger, all.configRecommendPackItem_Trigger),
            TYPE.PERMANENT => new(all.configRecommend_Permanent, all.configRecommendPack_Permanent, all.configRecommendPackItem_Permanent),
            TYPE.EVENT_TOKEN => new(all.configRecommend_Event, all.configRecommendPack_Event, all.configRecommendPackItem_Event),
            TYPE.EVENT_SKIN when !instance.isSpecEventSkinPackSaleOff =>
                new(all.configRecommend_EventSkin, all.configRecommendPack_EventSkin, all.configRecommendPackItem_EventSkin),
            TYPE.EVENT_SKIN or TYPE.EVENT_SKIN_SALEOFF =>
                new(all.configRecommend_EventSkinSaleOff, all.configRecommendPack_EventSkinSaleOff, all.configRecommendPackItem_EventSkinSaleOff),
            TYPE.SPECIALOFFERS =>
                new(all.configRecommend_SpecialOffers, all.configRecommendPack_SpecialOffers, all.configRecommendPackItem_SpecialOffers),
            TYPE.SPEICAL_CASH => new(all.configSuggestionCash, all.configSuggestionCashPack, all.configSuggestionCashPackItem),
            TYPE.SPECIALOFFERSFORM2 => new(all.configRecommend_SpecialOffersForm2, all.configRecommendPack_SpecialOffersForm2,
                all.configRecommendPackItem_SpecialOffersForm2),
            TYPE.EVENT_EQUIPMENT => new(all.configEventEquipments, all.configEventEquipmentPack, all.configEventEquipmentPackItems),
            TYPE.CHALLENGE => new(all.configRecommend_Challenge, all.configRecommendPack_Challenge, all.configRecommendPackItem_Challenge),
            TYPE.STARTER_PAYUSER =>
                new(all.configRecommend_Starter_PUser, all.configRecommendPack_Starter_PUser, all.configRecommendPackItem_Starter_PUser),
            TYPE.MONKEY_EVENT_TOKEN =>
                new(all.configRecommend_MonkeyEvent, all.configRecommendPack_MonkeyEvent, all.configRecommendPackItem_MonkeyEvent),
            TYPE.STATIC_SELLING => new(all.configSelling, all.configSellingPack, all.configSellingPackItem),
            TYPE.PIGGYBANK => new(all.configPiggyBank, all.configPiggyBankPack, all.configPiggyBankPackItem),
            _ => GetSpecialOfferTables(all, type),
        };
    }

    /// <summary>The sets from which the server chooses its special offers.</summary>
    static PackTables? GetSpecialOfferTables(ConfigManager all, TYPE type) => type switch
    {
        TYPE.SPECIALOFFERS00 =>
            new(all.configRecommend_SpecialOffers00, all.configRecommendPack_SpecialOffers00, all.configRecommendPackItem_SpecialOffers00),
        TYPE.SPECIALOFFERS01 =>
            new(all.configRecommend_SpecialOffers01, all.configRecommendPack_SpecialOffers01, all.configRecommendPackItem_SpecialOffers01),
        TYPE.SPECIALOFFERS02 =>
            new(all.configRecommend_SpecialOffers02, all.configRecommendPack_SpecialOffers02, all.configRecommendPackItem_SpecialOffers02),
        TYPE.SPECIALOFFERS03 =>
            new(all.configRecommend_SpecialOffers03, all.configRecommendPack_SpecialOffers03, all.configRecommendPackItem_SpecialOffers03),
        TYPE.SPECIALOFFERS04 =>
            new(all.configRecommend_SpecialOffers04, all.configRecommendPack_SpecialOffers04, all.configRecommendPackItem_SpecialOffers04),
        TYPE.SPECIALOFFERS05 =>
            new(all.configRecommend_SpecialOffers05, all.configRecommendPack_SpecialOffers05, all.configRecommendPackItem_SpecialOffers05),
        TYPE.SPECIALOFFERSFREE => new(all.configRecommend_SpecialOffersFree, all.configRecommendPack_SpecialOffersFree,
            all.configRecommendPackItem_SpecialOffersFree),
        TYPE.SPECIALOFFERSPAID => new(all.configRecommend_SpecialOffersPaid, all.configRecommendPack_SpecialOffersPaid,
            all.configRecommendPackItem_SpecialOffersPaid),
        _ => null,
    };
}
