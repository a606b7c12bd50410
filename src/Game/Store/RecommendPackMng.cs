namespace QProject;

/// <summary>Chooses the packs that the player is offered.</summary>
public sealed partial class RecommendPackMng
{
    /// <summary>The kinds of offers, by the number under which they are saved.</summary>
    public enum TYPE
    {
        OTHER = 0,
        STARTER = 1,
        TRIGGER = 2,
        PERMANENT = 3,
        EVENT_TOKEN = 4,
        EVENT_SKIN = 5,
        SPECIALOFFERS = 6,
        SPEICAL_CASH = 7,
        SPECIALOFFERSFORM2 = 8,
        EVENT_EQUIPMENT = 9,
        CHALLENGE = 10,
        EVENT_SKIN_SALEOFF = 11,
        STARTER_PAYUSER = 12,
        SPECIALOFFERS00 = 13,
        SPECIALOFFERS01 = 14,
        SPECIALOFFERS02 = 15,
        SPECIALOFFERS03 = 16,
        SPECIALOFFERS04 = 17,
        SPECIALOFFERS05 = 18,
        SPECIALOFFERSFREE = 19,
        SPECIALOFFERSPAID = 20,
        MONKEY_EVENT_TOKEN = 21,
        STATIC_SELLING = 22,
        PIGGYBANK = 23,
    }
}
