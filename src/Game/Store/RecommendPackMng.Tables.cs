namespace QProject;

public sealed partial class RecommendPackMng
{
    /// <summary>The packs of a kind of offer; null for one without packs.</summary>
    public static ConfigRecommendPack? GetPacks(TYPE kind)
    {
        var tables = ConfigManager.instance;
        return kind switch
        {
            TYPE.STARTER => tables.configRecommendPack_Starter,
            TYPE.TRIGGER => tables.configRecommendPack_Trigger,
            TYPE.PERMANENT => tables.configRecommendPack_Permanent,
            TYPE.EVENT_TOKEN => tables.configRecommendPack_Event,
            TYPE.EVENT_SKIN => tables.configRecommendPack_EventSkin,
            TYPE.SPECIALOFFERS => tables.configRecommendPack_SpecialOffers,
            TYPE.SPEICAL_CASH => tables.configSuggestionCashPack,
            TYPE.SPECIALOFFERSFORM2 => tables.configRecommendPack_SpecialOffersForm2,
            TYPE.EVENT_EQUIPMENT => tables.configEventEquipmentPack,
            TYPE.CHALLENGE => tables.configRecommendPack_Challenge,
            TYPE.EVENT_SKIN_SALEOFF => tables.configRecommendPack_EventSkinSaleOff,
            TYPE.STARTER_PAYUSER => tables.configRecommendPack_Starter_PUser,
            TYPE.MONKEY_EVENT_TOKEN => tables.configRecommendPack_MonkeyEvent,
            TYPE.STATIC_SELLING => tables.configSellingPack,
            TYPE.PIGGYBANK => tables.configPiggyBankPack,
            _ => null,
        };
    }
}
