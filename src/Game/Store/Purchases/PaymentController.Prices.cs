using System.Globalization;
using Morvane.Engine;

namespace QProject;

// Prices of products. No store reports its own prices, so the list prices in US dollars are shown everywhere.
public sealed partial class PaymentController
{
    /// <summary>Returns the list price of a product in US cents; 0 if it is not sold.</summary>
    public static int GetRealCurrencies(string packageName) => Products.GetConfigById(packageName) is { cents: >= 0 } product
        ? product.cents
        : (int)((EventStatics.GetIAPProduct(packageName)?.price ?? 0) * 100);

    /// <summary>Returns the price of a pack in US cents, if its sale is reported; 0 for all others.</summary>
    public static int GetRealCurrenciesPromoPack(PurchaseItems id) =>
        id is PurchaseItems.PromoPack15 or PurchaseItems.GoldenSkinPack1 or >= PurchaseItems.PromoPack35 and <= PurchaseItems.PermanentPack50
            ? Products.GetConfigByItem(id)!.cents
            : 0;

    public static string GetLocalizedPrice(string listPrice) => $"$ {listPrice.Replace(".", Language.NumberFormat.NumberDecimalSeparator)}";

    /// <summary>
    /// Formats a price as the player's store does. The given price may contain a currency sign, or zeros at the end.
    /// </summary>
    public static string GetLocalizedPriceBySearchingTemplate(string defaultValue)
    {
        string price = defaultValue.Replace("$", "");
        return GetLocalizedPrice(float.TryParse(price, CultureInfo.InvariantCulture, out float dollars)
            ? dollars.ToString(CultureInfo.InvariantCulture)
            : price);
    }

    /// <summary>
    /// Returns the price of a product in dollars. Prices of events are not converted to
    /// cents and back, because that can lose a cent.
    /// </summary>
    static float GetDollars(string id) => Products.GetConfigById(id) is { cents: >= 0 } product
        ? product.cents / 100f
        : EventStatics.GetIAPProduct(id)?.price ?? 0;

    /// <summary>Returns the name and the price that a product has in its offer.</summary>
    public static (string Name, string Price) Describe(string id)
    {
        int item = (int)(Products.GetConfigById(id)?.item ?? ProductRecord.NoItem);
        var pack = Enum.GetValues<RecommendPackMng.TYPE>().Select(static kind => RecommendPackMng.GetConfigRecommendSet(kind)?.Packs)
            .Prepend(Tables.configGameMoneyPack).Prepend(Tables.configGoldPack)
            .Select(packs => packs?.records.Find(pack => pack.purchaseId == item)).FirstOrDefault(static pack => pack != null);
        return (pack == null ? id : QUtil.GetString(pack.name),
            GetLocalizedPrice((pack?.price ?? GetDollars(id)).ToString(CultureInfo.InvariantCulture)));
    }
}
