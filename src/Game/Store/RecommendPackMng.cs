using System.Globalization;
using Morvane.Engine;

namespace QProject;

/// <summary>
/// Chooses the offers that the player sees. It is stateless: all results follow from the tables,
/// the record and the server's current data.
/// </summary>
public sealed partial class RecommendPackMng
{
    /// <summary>Event offers with higher numbers belong to past events.</summary>
    const int LastEventOffer = 199;

    /// <summary>The entry that restores earlier purchases. It is never listed.</summary>
    const int RestorePurchase = -100;

    /// <summary>The kinds of offers. Saves contain these numbers.</summary>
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

    /// <summary>Returns all current offers, in the order in which the store shows them.</summary>
    public List<RecommendPackID> GetRecommendPack()
    {
        var offers = GetStarterPackFromUserData();
        offers.AddRange(GetSpecialOffers(TYPE.SPECIALOFFERS).Where(offer => !IsOwned(offer)));
        if (Game.lazyEventController.OrNull()?.isValidEventTimeAndDownloadDone() == true)
            offers.AddRange(GetEventOffers());
        if (Game.lazyEventController.OrNull()?.isValidMonkeyEventTimeAndDownloadDone() == true)
            offers.AddRange(GetTrialOffers());
        offers.AddRange(GetSpecialOffers(TYPE.SPECIALOFFERSFORM2).Where(offer => !IsOwned(offer)));
        if (Server.hasStaticSellingFromServer && Server.GetRemainTicksOfCurrentStaticSelling() >= 1)
            offers.AddRange(All(TYPE.STATIC_SELLING).Where(static offer => offer.packID <= LastEventOffer && !IsOwned(offer)));
        offers.AddRange(GetChallengePack());
        offers.AddRange(GetPiggyBankPack());
        offers.AddRange(GetPermanentPack());
        return offers;
    }

    /// <summary>Returns the offers with a time limit: the starter offer and the server's special offers.</summary>
    public List<RecommendPackID> GetStarterAndSpeicalOffer() =>
        [.. GetStarterPackFromUserData(), .. GetSpecialOffers(TYPE.SPECIALOFFERS), .. GetSpecialOffers(TYPE.SPECIALOFFERSFORM2)];

    static IEnumerable<RecommendPackID> All(TYPE type) =>
        GetConfigRecommendSet(type)!.Offers.records.Select(offer => new RecommendPackID(type, offer.id));

    /// <summary>Returns the most expensive event skin that the player does not have; null if there is none.</summary>
    public static RecommendPackID? FindEventSkin() => All(TYPE.EVENT_SKIN).LastOrDefault(static offer => !IsOwned(offer));

    /// <summary>
    /// Whether the player already has everything in the first pack of an offer. Also true for an offer
    /// without packs, because it cannot be sold.
    /// </summary>
    public static bool IsOwned(RecommendPackID offer) =>
        GetShownPacks(offer) is not [var first, ..] || Game.canSkipPromoPack(first, GetConfigRecommendSet(offer.type)!.Items);

    /// <summary>Returns the starter offer, while it has not expired and something in it can still be bought.</summary>
    public List<RecommendPackID> GetStarterPackFromUserData()
    {
        int current = Record.curPromo;
        if (current < 0 || Tables.configRecommend_Starter.GetConfigById(current) is not { } offer)
            return [];
        long passed = Clock.LocalNow.Ticks - Record.lastTimeOpenPromoPack;
        bool isOpen = passed <= offer.lifeTime * TimeSpan.TicksPerSecond && Game.GetPromoRecommend(offer.id, (int)TYPE.STARTER).Count > 0;
        return isOpen ? [new(TYPE.STARTER, current)] : [];
    }

    /// <summary>
    /// Returns the server's special offers of a form, without those that were bought.
    /// Only the first two have a flag for that.
    /// </summary>
    static IEnumerable<RecommendPackID> GetSpecialOffers(TYPE form)
    {
        var (isOpen, isFirstBought, isSecondBought) = form == TYPE.SPECIALOFFERS
            ? (Server.hasSpecialOfferFromServer && Server.GetRemainTicksOfCurrentSpecialOffers() >= 1,
                Record.isBoughtCurrentSpeicalOfferPack1, Record.isBoughtCurrentSpeicalOfferPack2)
            : (Server.hasSpecialOfferForm2FromServer && Server.GetRemainTicksOfCurrentSpecialOffersForm2() >= 1,
                Record.isBoughtCurrentSpeicalOfferForm2Pack1, Record.isBoughtCurrentSpeicalOfferForm2Pack2);
        return isOpen ? All(form).Where((_, index) => index switch { 0 => !isFirstBought, 1 => !isSecondBought, _ => true }) : [];
    }

    static IEnumerable<RecommendPackID> GetEventOffers()
    {
        var tokens = All(TYPE.EVENT_TOKEN).Where(static offer => !(Record.havex2Token && Havex2EventTokenOnPack(offer.packID)));
        var skins = All(TYPE.EVENT_SKIN).Where(static offer => !IsOwned(offer));
        var equipment = Server.eventEquipmentPackId == -1 ? [] : All(TYPE.EVENT_EQUIPMENT);
        return tokens.Concat(skins).Concat(equipment).Where(static offer => offer.packID <= LastEventOffer);
    }

    /// <summary>Returns the offers with tickets for the open mini games of the crossbow trial.</summary>
    static IEnumerable<RecommendPackID> GetTrialOffers()
    {
        string kinds = Server.GetSellingTypeOfCurrentMinigame();
        return kinds == "" ? [] : All(TYPE.MONKEY_EVENT_TOKEN).Where(offer => kinds.Contains(offer.packID.ToString(CultureInfo.InvariantCulture)));
    }

    /// <summary>Returns offers with skins but without the guns, for players who own one of the guns.</summary>
    public List<RecommendPackID> GetChallengePack() => Game.level < QDefine.LEVEL_UNLOCK_CHALLENGE_MODE ? []
        : [.. All(TYPE.CHALLENGE).Where(static offer => GetSkins(offer.packID).Exists(static skin => Game.CheckHaveGun(GetGunID(skin.item)))
            && !HaveAllSkinInChallengePack(offer.packID) && isCacheAllSkinInPack(offer.packID))];

    /// <summary>Returns the offer that opens the piggy bank, if there is something in it.</summary>
    public List<RecommendPackID> GetPiggyBankPack()
    {
        if (Record.piggyBank_CurStep < 1)
            return [];
        int product = Tables.configPiggyBankInfo.GetPiggyBankInfoByLevel(Record.piggyBank_PigLevel).PurchaseID;
        return Tables.configPiggyBankPack.records.Find(pack => pack.purchaseId == product) is { } bank
            && Game.GetPromoRecommend(bank.promoType, (int)TYPE.PIGGYBANK).Count > 0
            ? [new(TYPE.PIGGYBANK, bank.promoType)]
            : [];
    }

    /// <summary>
    /// Returns the permanent offers that the player has not bought, and whose contents the player does not own.
    /// </summary>
    public List<RecommendPackID> GetPermanentPack() => [.. All(TYPE.PERMANENT).Where(static offer =>
        Tables.configRecommendPack_Permanent.GetConfigByIndex((byte)offer.packID)?.purchaseId != RestorePurchase
        && !Game.IsBoughtRecommendPack(offer.packID, (int)TYPE.PERMANENT)
        && !HaveGunOrBoostOnPack(GetGunIDFromPack(offer.packID, TYPE.PERMANENT), GetBoostIDFromPack(offer.packID, TYPE.PERMANENT)))];

    /// <summary>Called when a pack was granted. Special offers have their own flags.</summary>
    public void OnPurchased(int packID, int packIndex, TYPE type, bool isForSpecialOffer)
    {
        if (!isForSpecialOffer)
            Game.SetBoughtPackInPromoType(packID, packIndex, (int)type);
        Game.isGameResourceChanged = true;
    }

    /// <summary>
    /// Returns the key under which the map remembers that it has shown a pack. Adding 1000 gives both numbers
    /// four digits, so that different packs cannot have the same key.
    /// </summary>
    public static string GetUniqueID(TYPE type, int packId, int packIndex) => $"{type}+{packId + 1000}{packIndex + 1000}";

    /// <summary>Returns the index of the cheapest pack, or of the first one if there are several.</summary>
    public static int GetPackIndexWithLowestPrice(List<RecommendPackRecord> packs) => packs.IndexOf(packs.MinBy(static pack => pack.price)!);

    /// <summary>Returns all offers of the kinds that can be listed, for test accounts.</summary>
    public List<RecommendPackID> GetRecommendPackFullForCheat()
    {
        if (!Tables.isLoadCheatConfig)
            Tables.LoadAppleReviewCheatConfig();
        return
        [
            .. Tables.configRecommend_Starter_FUser.Select(static offer => new RecommendPackID(TYPE.STARTER, offer.id)),
            // These four offers for paying players are already among the others.
            .. All(TYPE.STARTER_PAYUSER).Where(static offer => offer.packID is not (0 or 1 or 2 or 6)),
            .. All(TYPE.PERMANENT), .. All(TYPE.CHALLENGE), .. All(TYPE.TRIGGER),
            .. Enumerable.Range((int)TYPE.SPECIALOFFERS00, TYPE.SPECIALOFFERSPAID - TYPE.SPECIALOFFERS00 + 1).SelectMany(static set => All((TYPE)set)),
        ];
    }
}
