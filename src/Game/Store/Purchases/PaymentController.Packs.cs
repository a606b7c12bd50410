using Morvane.Engine;
using static QProject.RecommendPackMng;
using static QProject.TrackingManager;

namespace QProject;

// Packs of offers. The tables define their contents; this file contains the other effects of a purchase.
public sealed partial class PaymentController
{
    void ApplyPromoPack(Purchase purchase, ProductRecord product)
    {
        if (product.item is PurchaseItems.PromoPack15 or PurchaseItems.PromoPack35 && !Preferences.Has(USER_BUY_SPECIAL_PACK))
            Preferences.SetInt(USER_BUY_SPECIAL_PACK, (int)product.dollars);
        ApplyPromoPack(purchase, product.item, GetFamily(product));
    }

    /// <summary>
    /// Returns the kind of offer to which a product belongs. Test accounts see several sets of offers, and
    /// get the pack from the set that they saw.
    /// </summary>
    static TYPE GetFamily(ProductRecord product) =>
        Game.isAccountAllowCheat && product.testers != TYPE.OTHER ? product.testers : product.family;

    void ApplyPromoPack(Purchase purchase, PurchaseItems item, TYPE preferredFamily)
    {
        if (FindPack(item, preferredFamily) is not var (family, tables, pack))
            return;
        // Packs that are no longer sold, but still granted, belong to no offer.
        var offer = tables.Offers.GetConfigById(pack.promoType);
        if (offer != null && GetRealCurrenciesPromoPack(item) is not 0 and var cents)
        {
            Tracking?.LogFBTrackingBuyPromoPack($"{family}", $"{item}", cents, FormatTimeLeft(offer));
            // The product's dollars have already been added. These packs count twice on purpose,
            // as in the totals of existing saves.
            Record.purchasedMoney += pack.price;
        }
        var contents = Game.GetPromoPackItemsByPackID(pack.index, (int)family);
        if (family != TYPE.STATIC_SELLING)
            Game.recommendPackManager.OnPurchased(pack.promoType, pack.index, family, family is TYPE.SPECIALOFFERSFORM2 or TYPE.CHALLENGE);
        Game.isPurchasedGold |= contents.goldAmount > 0;
        Grant(purchase, contents.Rewards, GoldReceivedSource.PROMO_PACK);
        purchase.Kind = family == TYPE.CHALLENGE ? GAItemType.SKINPACK : GAItemType.PROMOPACK;
        if (offer != null && Game.IsBoughtAllPackInPromoType(offer.id, (int)family))
            Record.curPromoRepeat = offer.repeat;
        if (family == TYPE.PIGGYBANK)
            StartNextPiggyBank();
        else if (family == TYPE.STARTER && offer?.id == Record.curPromo && Game.GetPromoRecommend(offer.id, (int)family).Count == 0)
            EndStarterOffer(offer);
    }

    /// <summary>Returns the pack that is sold as this product now, or was sold before another offer replaced it.</summary>
    static (TYPE Family, PackTables Tables, RecommendPackRecord Pack)? FindPack(PurchaseItems item, TYPE preferredFamily)
    {
        foreach (var family in Enum.GetValues<TYPE>().Prepend(preferredFamily))
            if (GetConfigRecommendSet(family) is { } tables && tables.Packs.records.Find(pack => pack.purchaseId == (int)item) is { } pack)
                return (family, tables, pack);
        return null;
    }

    static string FormatTimeLeft(RecommendRecord offer)
    {
        long ticksLeft = offer.lifeTime == 0 ? 0 : GetTicksLeft(Record.lastTimeOpenPromoPack, offer);
        return ticksLeft >= 1 ? QUtil.TimeToString(ticksLeft) : $"{ticksLeft} ticks";
    }

    static void StartNextPiggyBank()
    {
        Record.piggyBank_PigLevel++;
        Record.piggyBank_CurStep = 0;
        Record.piggyBank_BuyingTime = Clock.LocalNow.Ticks;
    }

    /// <summary>
    /// Called when there is nothing left to buy in the starter offer. Ends the offer, and the wait for the next one.
    /// </summary>
    static void EndStarterOffer(RecommendRecord offer)
    {
        Record.lastTimeOpenPromoPack = Record.lastTimeWaitPromoPack = Clock.LocalNow.Ticks - (offer.delayTime + offer.lifeTime) * TimeSpan.TicksPerSecond;
        Screens.bigMap.OrNull()?.ActiveTriggerPromo(isCrtPackExpired: false);
    }
}
