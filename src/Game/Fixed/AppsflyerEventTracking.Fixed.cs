namespace QProject;

public static partial class AppsflyerEventTracking
{
    public static void TrackEventPurchaseFail(string value, string currency, string purchaseId, string failReason) => Send("af_purchase_fail", new()
    {
        { "af_content_type", "wallets" },
        { "af_content_id", purchaseId },
        { "af_currency", currency },
        { "af_price", value },
        { "af_description", failReason },
    });

    /// <summary>Does nothing if the network has no name.</summary>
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

    public static void TrackEventLoginFB() => Send("af_login", new() { { "af_success", "true" }, { "af_description", "Facebook" } });

    public static void TrackEventInvite(int numberofinvite) => Send("af_invite", new() { { "af_quantity", SavedText.Format(numberofinvite) } });

    public static void TrackEventPlayGameFromInvite() => Send("qx_play_game_from_invite", new() { { "af_quantity", "1" } });

    public static void TrackEventOpenNotification(string notifyMessage) =>
        Send("af_opened_from_push_notification", new() { { "qx_notify_message", notifyMessage } });

    public static void TrackEventABTest(string campaignName, string campignType) =>
        Send("af_ABtest", new() { { "af_ABtest_campaign_name", campaignName }, { "af_ABtest_campaign_type", campignType } });
}
