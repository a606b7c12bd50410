using Morvane.Engine;
using static QProject.RecommendPackMng;
using static QProject.TrackingManager;

namespace QProject;

// Packs of the offers. The tables say what is in them; here stands what a purchase changes besides.
public sealed partial class PaymentController
{
    void ApplyPromoPack(Purchase purchase, ProductRecord product)
    {
        if (product.item is PurchaseItems.PromoPack15 or PurchaseItems.PromoPack35 && !Preferences.Has(USER_BUY_SPECIAL_PACK))
            Preferences.SetInt(USER_BUY_SPECIAL_PACK, (int)product.dollars);
        ApplyPromoPack(purchase, product.item, FamilyOf(product));
    }

    /// <summary>Test accounts are offered more than one set at a time, and get what they saw.</summary>
    static TYPE FamilyOf(ProductRecord product) =>
        Game.isAccountAllowCheat && product.testers != TYPE.OTHER ? product.testers : product.family;

    void ApplyPromoPack(Purchase purchase, PurchaseItems item, TYPE wanted)
    {
        if (FindPack(item, wanted) is not var (family, tables, pack))
            return;
        // Packs that are only honoured belong to no offer.
        var offer = tables.Offers.GetConfigById(pack.promoType);
        if (offer != null && GetRealCurrenciesPromoPack(item) is not 0 and var cents)
        {
            Tracking?.LogFBTrackingBuyPromoPack($"{family}", $"{item}", cents, TimeLeft(offer));
            Record.purchasedMoney += pack.price;
        }
        var contents = Game.GetPromoPackItemsByPackID(pack.index, (int)family);
        if (family != TYPE.STATIC_SELLING)
            Game.recommendPackManager.OnPurchased(pack.promoType, pack.index, family, family is TYPE.SPECIALOFFERSFORM2 or TYPE.CHALLENGE);
        Game.isPurchasedGold |= contents.goldAmount > 0;
        Give(purchase, contents.Rewards, GoldReceivedSource.PROMO_PACK);
        purchase.Kind = family == TYPE.CHALLENGE ? GAItemType.SKINPACK : GAItemType.PROMOPACK;
        if (offer != null && Game.IsBoughtAllPackInPromoType(offer.id, (int)family))
            Record.curPromoRepeat = offer.repeat;
        if (family == TYPE.PIGGYBANK)
            StartNextPiggyBank();
        else if (family == TYPE.STARTER && offer?.id == Record.curPromo && Game.GetPromoRecommend(offer.id, (int)family).Count == 0)
            EndStarterOffer(offer);
    }

    /// <summary>The pack that is sold under a product now, or was before another offer took its place.</summary>
    static (TYPE Family, PackTables Tables, RecommendPackRecord Pack)? FindPack(PurchaseItems item, TYPE wanted)
    {
        foreach (var family in Enum.GetValues<TYPE>().Prepend(wanted))
            if (GetConfigRecommendSet(family) is { } tables && tables.Packs.records.Find(pack => pack.purchaseId == (int)item) is { } pack)
                return (family, tables, pack);
        return null;
    }

    static string TimeLeft(RecommendRecord offer)
    {
        long left = offer.lifeTime == 0 ? 0 : TicksLeft(Record.lastTimeOpenPromoPack, offer);
        return left >= 1 ? QUtil.TimeToString(left) : $"{left} ticks";
    }

    static void StartNextPiggyBank()
    {
        Record.piggyBank_PigLevel++;
        Record.piggyBank_CurStep = 0;
        Record.piggyBank_BuyingTime = Clock.LocalNow.Ticks;
    }

    /// <summary>Nothing of it is left to buy: its time is over, and so is the wait for the next one.</summary>
    static void EndStarterOffer(RecommendRecord offer)
    {
        Record.lastTimeOpenPromoPack = Record.lastTimeWaitPromoPack = Clock.LocalNow.Ticks - (offer.delayTime + offer.lifeTime) * TimeSpan.TicksPerSecond;
        Screens.bigMap.OrNull()?.ActiveTriggerPromo(false);
    }
}
