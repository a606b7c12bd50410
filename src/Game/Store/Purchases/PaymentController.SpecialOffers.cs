using static QProject.RecommendPackMng;
using static QProject.TrackingManager;

namespace QProject;

// Special offers are a small and a normal pack side by side; special cash packs belong to a gun. No offer notes them as bought: they have
// marks of their own.
public sealed partial class PaymentController
{
    /// <summary>Each form has a mark for its two packs. After the second one its dialog begins with the first offer again.</summary>
    static void MarkSpecialOffer(ProductGrant pack)
    {
        switch (pack)
        {
            case ProductGrant.SmallOffer: Record.isBoughtCurrentSpeicalOfferPack1 = true; break;
            case ProductGrant.NormalOffer: (Record.isBoughtCurrentSpeicalOfferPack2, Game.specialOfferCurrentId) = (true, -1); break;
            case ProductGrant.SmallOfferForm2: Record.isBoughtCurrentSpeicalOfferForm2Pack1 = true; break;
            case ProductGrant.NormalOfferForm2: (Record.isBoughtCurrentSpeicalOfferForm2Pack2, Game.specialOfferForm2CurrentId) = (true, -1); break;
        }
    }

    void ApplySpecialOffersPack(Purchase purchase, ProductRecord product)
    {
        var family = FamilyOf(product);
        if (FindPack(product.item, family) is not var (_, pack))
            return;
        var contents = Game.GetPromoPackItemsByPackID(pack.index, (int)family);
        Game.isPurchasedGold |= contents.goldAmount > 0;
        List<Reward> things = [.. contents.Rewards];
        Give(purchase, things, GoldReceivedSource.SPECIAL_OFFERS);
        things.ForEach(thing => Attribute(purchase, thing));
        if (product.gives == ProductGrant.SpecialCash)
            Game.ResetHistorySpecialCashPack();
    }

    /// <summary>Tells who has brought a player that guns and skins were bought.</summary>
    static void Attribute(Purchase purchase, Reward thing)
    {
        var (gun, skin) = thing.SkinOfGun;
        string? name = thing.Kind switch
        {
            RewardKind.StockedGun => NameOfGun(thing.Id),
            RewardKind.GunWithSkin => QUtil.GetString(GunSkinManager.instance.GetNameID(gun, skin)),
            _ => null,
        };
        if (name != null)
            AppsflyerEventTracking.TrackEventBuyGun(name, purchase.Cents, PriceType.PriceCanNotBuy, "Pack", purchase.Id, false);
    }
}
