using System.Globalization;

namespace QProject;

// Purchases and videos.
public static partial class AppsflyerEventTracking
{
    /// <param name="price">US cents if it was paid with real money.</param>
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

    public static void TrackEventPurchaseFail(string value, string currency, string purchaseId, string failReason) => Send("af_purchase_fail", new()
    {
        { "af_content_type", "wallets" },
        { "af_content_id", purchaseId },
        { "af_currency", currency },
        { "af_price", value },
        { "af_description", failReason },
    });

    /// <summary>Says nothing of a network without a name.</summary>
    public static void TrackEventWatchVideoAds(string locationShowAds, int channelAds)
    {
        if (NetworkAdsToEvent(channelAds) is { } channel)
            Send("af_watch_videos", new() { { "af_location_show_ads", locationShowAds }, { "af_channel_ads", channel } });
    }

    public static void TrackEventAdsWatched(int network)
    {
        if (NetworkAdsToEvent(network) is { } name)
            Send(name, new() { { "af_quantity", "1" } });
    }

    public static string? NetworkAdsToEvent(int network) => network switch
    {
        1 => "af_HZP_AdWatched",
        2 => "af_ADC_AdWatched",
        3 => "af_ADM_AdWatched",
        4 => "af_ALV_AdWatched",
        6 => "af_FAN_AdWatched",
        11 => "af_N11_AdWatched",
        12 => "af_VGL_AdWatched",
        13 => "af_MOP_AdWatched",
        14 => "af_IRS_AdWatched",
        15 => "af_FYB_AdWatched",
        _ => null,
    };
}
