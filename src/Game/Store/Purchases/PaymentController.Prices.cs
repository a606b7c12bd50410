using System.Globalization;
using Morvane.Engine;

namespace QProject;

// What products cost. No store tells its own prices: the list prices in US dollars stand everywhere.
public sealed partial class PaymentController
{
    /// <summary>The list price of a product in US cents. 0 for one that nobody sells.</summary>
    public static int GetRealCurrencies(string packageName) => Products.GetConfigById(packageName) is { cents: >= 0 } product
        ? product.cents
        : (int)((EventStatics.GetIAPProduct(packageName)?.price ?? 0) * 100);

    /// <summary>Price of a pack whose sale is reported with it; 0 for all others.</summary>
    public static int GetRealCurrenciesPromoPack(PurchaseItems id) =>
        id is PurchaseItems.PromoPack15 or PurchaseItems.GoldenSkinPack1 or >= PurchaseItems.PromoPack35 and <= PurchaseItems.PermanentPack50
            ? Products.GetConfigByItem(id)!.cents
            : 0;

    public static string GetLocalizedPrice(string listPrice) => $"$ {listPrice.Replace(".", Language.Numbers.NumberDecimalSeparator)}";

    /// <summary>
    /// A price as the player's store writes it; the given one may have its sign already, or zeros at its end.
    /// </summary>
    public static string GetLocalizedPriceBySearchingTemplate(string defaultValue)
    {
        string price = defaultValue.Replace("$", "");
        return GetLocalizedPrice(float.TryParse(price, CultureInfo.InvariantCulture, out float dollars)
            ? dollars.ToString(CultureInfo.InvariantCulture)
            : price);
    }

    /// <summary>The price of a product as it is written, without the cent that an event's price loses when it is counted in cents.</summary>
    static float DollarsOf(string id) => Products.GetConfigById(id) is { cents: >= 0 } product
        ? product.cents / 100f
        : EventStatics.GetIAPProduct(id)?.price ?? 0;

    /// <summary>What a product is called and costs where it is offered.</summary>
    public static (string Name, string Price) Describe(string id)
    {
        int item = (int)(Products.GetConfigById(id)?.item ?? ProductRecord.NoItem);
        var pack = Enum.GetValues<RecommendPackMng.TYPE>().Select(static kind => RecommendPackMng.GetConfigRecommendSet(kind)?.Packs)
            .Prepend(Tables.configGameMoneyPack).Prepend(Tables.configGoldPack)
            .Select(packs => packs?.records.Find(pack => pack.purchaseId == item)).FirstOrDefault(static pack => pack != null);
        return (pack == null ? id : QUtil.GetString(pack.name),
            GetLocalizedPrice((pack?.price ?? DollarsOf(id)).ToString(CultureInfo.InvariantCulture)));
    }
}
