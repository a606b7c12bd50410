using System.Globalization;

namespace QProject;

// Purchases.
public static partial class AppsflyerEventTracking
{
    /// <param name="price">In US cents if it was paid with real money.</param>
    /// <param name="pos">Where it was bought.</param>
    public static void TrackEventBuyGun(string gunname, float price, PriceType pricetype, string pos, string pack, bool issaleoff)
    {
        bool isRealMoney = pricetype == PriceType.PriceCanNotBuy, isGold = pricetype == PriceType.PriceTypePay;
        Send("qx_buy_gun", new()
        {
            { "qx_gun_name", gunname },
            { "qx_price", (isRealMoney ? price / 100 : price).ToString(CultureInfo.InvariantCulture) },
            { "qx_price_type", isRealMoney ? "$" : pricetype == PriceType.PriceTypeGame ? "Cash" : "Gold" },
            { "qx_gun_source", isGold && issaleoff ? "GunTrial" : pos },
            { "qx_pack_id", pack },
        });
    }

    public static void TrackEventFirstPurchase(string value, string currency, string purchaseId, bool success, string failReason) =>
        Send("af_purchase_first_time", new()
        {
            { "af_success", success ? "success" : "fail" },
            { "af_description", failReason },
            { "af_content_type", "wallets" },
            { "af_content_id", purchaseId },
            { "af_currency", currency },
            { "af_price", value },
        });
}
