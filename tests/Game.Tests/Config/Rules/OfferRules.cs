using System.Reflection;
using Morvane.Engine;
using QProject;
using Xunit;

namespace Morvane.Game.Tests.Config.Rules;

/// <summary>Checks what is sold: offers, their packs, and the items in the packs.</summary>
public class OfferRules : TableRules
{
    /// <summary>Packs of this offer are never shown. They are kept for products that are no longer sold.</summary>
    const int RetiredOffer = 250;

    static readonly HashSet<string> sprites =
    [
        .. File.ReadLines(Path.Combine(Resources.Folder, "Pictures/atlases/atlas.tsv")).Skip(1).Select(line => line.Split('\t')[0]),
    ];

    static readonly string[] boosts =
        ["NOLIMITBULLET", "NEVERRELOAD", "50DAMAGE", "30FIRERATE", "DOUBLECASH", "DOUBLEXP", "DOUBLECRIT", "NEVERREPAIR"];

    static readonly string[] otherItems =
        ["NONE", "GOLD", "CASH", "GRENADE", "AIDKID", "X2TOKEN", "EVENT", "MONKEYEVENT", "GACHATICKET", "BULSEYETICKET"];

    /// <summary>Offers, packs and items always come as three properties whose names differ in the middle.</summary>
    static IEnumerable<(string Name, ConfigRecommend Offers, ConfigRecommendPack Packs, ConfigRecommendPackItem Items)> Kinds =>
        from packs in typeof(ConfigManager).GetProperties()
        where packs.PropertyType == typeof(ConfigRecommendPack)
        let name = packs.Name
        let offers = name == "configEventEquipmentPack" ? "configEventEquipments" : name.Replace("Pack", "")
        let items = name == "configEventEquipmentPack" ? "configEventEquipmentPackItems" : name.Replace("Pack", "PackItem")
        select (name, GetTable<ConfigRecommend>(offers), GetTable<ConfigRecommendPack>(name), GetTable<ConfigRecommendPackItem>(items));

    [Fact]
    public void Packs_have_an_offer_a_price_and_contents() => AssertNoFaults(
        from kind in Kinds
        from pack in kind.Packs
        from fault in new (bool IsValid, string Problem)[]
        {
            (pack.promoType == RetiredOffer || kind.Offers.GetConfigById(pack.promoType) != null, "belongs to no offer"),
            (pack.price > 0, "has no price"),
            (kind.Items.GetListItemByPackID(pack.index).Count > 0, "is empty"),
            (kind.Packs.Count(other => other.purchaseId == pack.purchaseId) == 1, "has the same product as another pack"),
            (pack.bgExt == "" || sprites.Contains(pack.bgExt), $"has no background {pack.bgExt}"),
        }
        where !fault.IsValid
        select $"{kind.Name}: pack {pack.index} {fault.Problem}");

    [Fact]
    public void Packs_contain_only_existing_items() => AssertNoFaults(
        from kind in Kinds
        from item in kind.Items
        let separator = item.icon.LastIndexOf('_')
        let exists = item.type switch
        {
            "GUN" or "SKIN_PIECE" => Tables.configItem.GetConfigByName(item.icon) != null,
            "SKIN" or "SKIN_ONLY" => separator > 0 && item.icon[..separator] == item.item
                && Tables.configItemSkin.GetSkinRecord(item.item, int.Parse(item.icon[(separator + 1)..])) != null,
            "EQUIPMENT" => item.icon == item.item && Tables.configHandSkin.GetConfigByName(item.item) != null,
            "BOOST" => boosts.Contains(item.item),
            _ => otherItems.Contains(item.type),
        }
        where !exists
        select $"{kind.Name}: pack {item.packID}: {item.type} {item.item} {item.icon}");

    [Fact]
    public void Packs_match_the_price_and_contents_of_their_products() => AssertNoFaults(
        from kind in Kinds
        from pack in kind.Packs
        where pack.purchaseId >= 0
        let product = Tables.configProduct.GetConfigByItem((PurchaseItems)pack.purchaseId)
        let shownContents = DescribeContents(kind.Items, pack)
        let productContents = product == null ? [] : GetProductContents(product).ToList()
        from fault in new (bool IsValid, string Problem)[]
        {
            (product != null, "has no product"),
            (product is null or { cents: < 0, dollars: 0 } || Math.Abs(pack.price - GetPrice(product)) < .001f,
                $"costs {pack.price}, but its product has another price"),
            (product is null or { gives: ProductGrant.OfEvent or ProductGrant.EventTokens } || productContents.Contains(shownContents),
                $"shows {shownContents}, but its product contains {string.Join(" or ", productContents)}"),
        }
        where !fault.IsValid
        select $"{kind.Name}: pack {pack.index} ({product?.id ?? $"{pack.purchaseId}"}) {fault.Problem}");

    [Fact]
    public void Event_packs_show_the_amounts_that_their_products_pay()
    {
        EventStatics.LoadConfig(Resources.Text("DataEvents/eventConfigs")!);
        AssertNoFaults(
            from kind in Kinds
            where kind.Name is nameof(ConfigManager.configRecommendPack_Event) or nameof(ConfigManager.configRecommendPack_MonkeyEvent)
            from pack in kind.Packs
            let paid = EventStatics.GetIAPProduct(Tables.configProduct.GetConfigByItem((PurchaseItems)pack.purchaseId)!.id)?.rewardValue
            from item in kind.Items.GetListItemByPackID(pack.index)
            where item.amount != paid
            select $"{kind.Name}: pack {pack.index} shows {item.amount}, but pays {paid}");
    }

    static string DescribeContents(ConfigRecommendPackItem items, RecommendPackRecord pack) =>
        string.Join(", ", items.GetListItemByPackID(pack.index).Select(static item =>
            item.type switch
            {
                "SKIN" or "EQUIPMENT" => item.icon,
                "BOOST" => $"{QSystem.ParseBoost(item.item)} {item.amount}",
                _ => $"{item.type} {item.item} {item.amount}",
            }));

    static float GetPrice(ProductRecord product) => product.cents >= 0 ? product.cents / 100f : product.dollars - .01f;

    /// <summary>
    /// Returns the contents of a product. Payers, and players for whom the server
    /// chooses, see other packs for the same products.
    /// </summary>
    static IEnumerable<string> GetProductContents(ProductRecord product)
    {
        var money = Tables.configBasicGamePack.GetConfigByPaymentIdx((short)product.item);
        return product.gives switch
        {
            ProductGrant.Gold => [$"GOLD  {money?.value}"],
            ProductGrant.DailyGold => [$"GOLD  {money?.oldValue}"],
            ProductGrant.Cash => [$"CASH  {money?.value}"],
            ProductGrant.Boost => [$"{product.contents} 1"],
            ProductGrant.Glove => [$"{Tables.configHandSkin.records.Find(glove => $"{glove.handID}" == product.contents)?.picName}"],
            _ when product.family == RecommendPackMng.TYPE.OTHER => [product.contents.Replace(':', '_').Replace(";", ", ")],
            _ => from family in new[] { product.family, product.testers }
                 let tables = RecommendPackMng.GetConfigRecommendSet(family)
                 where tables != null
                 from pack in tables.Packs.records
                 where pack.purchaseId == (int)product.item
                 select DescribeContents(tables.Items, pack),
        };
    }

    [Fact]
    public void Starter_and_permanent_offers_share_their_number_with_their_pack()
    {
        AssertNoFaults(
            from kind in new[] { RecommendPackMng.TYPE.STARTER, RecommendPackMng.TYPE.STARTER_PAYUSER, RecommendPackMng.TYPE.PERMANENT }
            let tables = RecommendPackMng.GetConfigRecommendSet(kind)
            from offer in tables.Offers
            where tables.GetPacks(offer.id) is not [var pack] || pack.index != offer.id
            select $"{kind}: offer {offer.id} needs exactly one pack, with the same number");
        foreach (var starters in new[] { Tables.configRecommend_Starter_FUser, Tables.configRecommend_Starter_PUser })
            Assert.True(starters.First() is { id: 0, name: "Starter Pack" },
                "tables/progress/offers.tsv: the Starter Pack must stay first, because all players start with it");
        Assert.NotNull(Tables.configSuggestionCash.GetConfigById(0));
    }

    [Fact]
    public void Skins_on_sale_exist() => Assert.All(Tables.configSkinForSale, offer =>
    {
        Assert.NotNull(Tables.configItemSkin.GetSkinRecord(offer.picName, offer.skinIndex));
        Assert.True(offer.pricesaleoff > 0 && offer.group is "A" or "C" or "E");
    });

    [Fact]
    public void Sprites_that_tables_name_are_in_the_atlas()
    {
        string[] columns =
        [
            "icon", "iconName", "image", "iconBoost", "spritename", "extraIcon", "exImage", "bannersprite", "boxsprite",
            "boxopensprite", "back1", "back2",
        ];
        AssertNoFaults(
            from property in typeof(ConfigManager).GetProperties()
            let table = property.GetValue(Tables) as System.Collections.IEnumerable
            where table != null
            from object row in table
            from field in row.GetType().GetFields(BindingFlags.Instance | BindingFlags.Public)
            where columns.Contains(field.Name)
            let sprite = (string)field.GetValue(row)!
            where sprite != "" && !sprites.Contains(sprite)
            select $"{property.Name}: {field.Name} {sprite}");
    }

    static TTable GetTable<TTable>(string name) => (TTable)typeof(ConfigManager).GetProperty(name)!.GetValue(Tables)!;
}
