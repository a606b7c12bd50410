using static QProject.TrackingManager;

namespace QProject;

// Special offers are a small and a normal pack side by side; special cash packs belong to a gun. No offer notes them as bought: they have
// marks of their own.
public sealed partial class PaymentController
{
    void ProcessForSpecialOfferSmall(Purchase purchase, ProductRecord product)
    {
        Record.isBoughtCurrentSpeicalOfferPack1 = true;
        ApplySpecialOffersPack(purchase, product);
    }

    /// <summary>Settles a purchase out of a special offer, after which the dialog begins with the first offer again.</summary>
    void ProcessForSpecialOfferNormal(Purchase purchase, ProductRecord product)
    {
        (Record.isBoughtCurrentSpeicalOfferPack2, Game.specialOfferCurrentId) = (true, -1);
        ApplySpecialOffersPack(purchase, product);
    }

    /// <summary>The second form has marks of its own, and its packs belong to an offer as others do.</summary>
    void ProcessForSpecialOfferForm2(Purchase purchase, ProductRecord product)
    {
        if (product.gives == ProductGrant.SmallOfferForm2)
            Record.isBoughtCurrentSpeicalOfferForm2Pack1 = true;
        else
            (Record.isBoughtCurrentSpeicalOfferForm2Pack2, Game.specialOfferForm2CurrentId) = (true, -1);
        ApplyPromoPack(purchase, product);
    }

    void ApplySpecialOffersPack(Purchase purchase, ProductRecord product)
    {
        if (FindPack(product.item, FamilyOf(product)) is not var (family, _, pack))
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
