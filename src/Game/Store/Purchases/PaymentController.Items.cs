using System.Globalization;
using Morvane.Engine;
using static QProject.TrackingManager;

namespace QProject;

// Products that are not packs: single skins, gloves, boosts and tokens. Most of them belong to live events.
public sealed partial class PaymentController
{
    /// <summary>Stored in the record after the pack of <see cref="SaleoffEventController"/> was bought.</summary>
    public const int SaleOffEvent = 990;

    /// <summary>Saved with the id of an event's product after it: the skin that the player saw when buying it, as "gun:skin".</summary>
    const string ShownSkinKey = "shownSkin.";

    void GrantItems(Purchase purchase, ProductRecord product)
    {
        List<Reward> rewards = [.. GetContents(product)];
        Grant(purchase, rewards, GoldReceivedSource.IAP_EVENT_PACK);
        purchase.Kind = product.gives switch
        {
            ProductGrant.Boost => GAItemType.BOOSTER,
            ProductGrant.Glove => GAItemType.EVENT_GLOVES,
            ProductGrant.SkinPair => GAItemType.SKINPACK,
            _ => GAItemType.PROMOPACK,
        };
        if (product.gives == ProductGrant.SaleOff)
            Record.boughtPromoPack.Add(SaleOffEvent);
        if (product.reported == "")
            return;
        bool isForTokens = product.gives == ProductGrant.EventTokens;
        Record.isLazyEventPaidUser |= product.gives != ProductGrant.SkinPair;
        ReportEventSale(product.sale, isForTokens ? rewards[0].Amount : 0, purchase.Cents / 100f);
        purchase.Received.AddRange(product.reported.Split(';').Zip(rewards, static (name, reward) => Item(name, reward.Amount)));
    }

    static IEnumerable<Reward> GetContents(ProductRecord product) => product.gives switch
    {
        ProductGrant.Boost => [new(RewardKind.Boost, (int)Enum.Parse<BoostItems>(product.contents), 1)],
        ProductGrant.Glove => [new(RewardKind.Glove, Number(product.contents), 1)],
        ProductGrant.SaleOff => [new(RewardKind.Gold, Number(product.contents))],
        // A running event may sell another amount under this product id. The player gets the amount that was shown.
        ProductGrant.EventTokens => [new(RewardKind.EventTokens, EventStatics.GetIAPProduct(product.id)?.rewardValue ?? Number(product.contents))],
        _ => Preferences.GetText(ShownSkinKey + product.id, product.contents).Split(';').Select(static skin => skin.Split(':'))
            .Select(static skin => CreateSkinReward(skin[0], Number(skin[1]))),
    };

    /// <summary>
    /// Remembers which skin the player sees on an event's product. Each event sells other skins under the same product ids,
    /// and if the game closes during the payment, the next start may be in another event.
    /// </summary>
    static void RememberEventSkin(ProductRecord product)
    {
        if (product.gives == ProductGrant.EventSkin && FindPack(product.item, RecommendPackMng.TYPE.EVENT_SKIN) is var (_, tables, pack))
            Preferences.SetText(ShownSkinKey + product.id, tables.GetItems(pack)[0].icon.Replace('_', ':'));
    }

    static int Number(string text) => int.Parse(text, CultureInfo.InvariantCulture);

    /// <param name="gun">Picture name of the gun.</param>
    internal static Reward CreateSkinReward(string gun, int skin) =>
        Reward.OfSkin(RewardKind.GunWithSkin, Tables.configItem.GetConfigByName(gun)?.idItem ?? 0, skin);
}
