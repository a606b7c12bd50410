using static QProject.TrackingManager;

namespace QProject;

// Special offers consist of a small and a normal pack. Special cash packs belong to a gun. Both have their own flags,
// instead of being stored as bought packs of an offer.
public sealed partial class PaymentController
{
    void ProcessForSpecialOfferSmall(Purchase purchase, ProductRecord product)
    {
        Record.isBoughtCurrentSpeicalOfferPack1 = true;
        ApplySpecialOffersPack(purchase, product);
    }

    /// <summary>Grants the normal pack of a special offer. After that, the dialog starts with the first offer again.</summary>
    void ProcessForSpecialOfferNormal(Purchase purchase, ProductRecord product)
    {
        (Record.isBoughtCurrentSpeicalOfferPack2, Game.specialOfferCurrentId) = (true, -1);
        ApplySpecialOffersPack(purchase, product);
    }

    /// <summary>Grants a pack of the second form, which has its own flags.</summary>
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
        if (FindPack(product.item, GetFamily(product)) is not var (family, _, pack))
            return;
        var contents = Game.GetPromoPackItemsByPackID(pack.index, (int)family);
        Game.isPurchasedGold |= contents.goldAmount > 0;
        List<Reward> rewards = [.. contents.Rewards];
        Grant(purchase, rewards, GoldReceivedSource.SPECIAL_OFFERS);
        rewards.ForEach(reward => ReportToAttribution(purchase, reward));
        if (product.gives == ProductGrant.SpecialCash)
            Game.ResetHistorySpecialCashPack();
    }

    /// <summary>Reports purchased guns and skins to the service that tracks which advertisement has brought the player.</summary>
    static void ReportToAttribution(Purchase purchase, Reward reward)
    {
        var (gun, skin) = reward.SkinOfGun;
        string? name = reward.Kind switch
        {
            RewardKind.StockedGun => GetGunName(reward.Id),
            RewardKind.GunWithSkin => QUtil.GetString(GunSkinManager.instance.GetNameID(gun, skin)),
            _ => null,
        };
        if (name != null)
            AppsflyerEventTracking.TrackEventBuyGun(name, purchase.Cents, PriceType.PriceCanNotBuy, "Pack", purchase.Id, issaleoff: false);
    }
}
