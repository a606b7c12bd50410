using System.Globalization;

namespace QProject;

// Ads, and the video offer on the map.
public sealed partial class TrackingManager
{
    /// <param name="divValue">The amount of the reward that has an estimated value of 1000.</param>
    /// <param name="forceConvertedValue">The estimated value; -1 to calculate it.</param>
    public void TrackingAds(string format, string feature, string placement, string reward, double realAmount, double divValue,
        string adProvider, double forceConvertedValue)
    {
        double value = forceConvertedValue == -1 ? convertVirtualItemToRealMoney(realAmount, divValue) : forceConvertedValue;
        Send(FBEvent.GAME_ADS, new()
        {
            "UserLevel",
            { "Format", format },
            { "VideoAdsWathecCounter", Game.adsWatchedCounter },
            { "Features", feature },
            { "Placement", placement },
            { "Reward", reward },
            { "EstValue", value.ToString(CultureInfo.InvariantCulture) },
            { "Provider", adProvider },
            "UserValue", "PaidTimes", "UserType",
        }, (float)value);
    }

    public static double convertVirtualItemToRealMoney(double amount, double divValue) => amount * 1000 / divValue;

    public void LogFBTrackingInterstitialAds(string triggerType) => Send(FBEvent.INTERSTITIAL_ADS, new()
    {
        "UserLevel", "UserType", "NRUABType", "NRUNewMissionBalanceABType", "UserVersion", "UserGolds", "UserCash",
        { "TriggerType", triggerType },
    });

    public void LogFBWMVideoOfferShowing() => SendOffer(FBEvent.EVENT_WM_VIDEO_SHOWING);

    public void LogFBWMVideoOfferClicked() => SendOffer(FBEvent.EVENT_WM_VIDEO_CLICKED);

    public void LogFBWMVideoOfferIgnored() => SendOffer(FBEvent.EVENT_WM_VIDEO_IGNORED);

    static void SendOffer(string name) => Send(name, new(PlayerValues.NoGun)
    {
        "UserRank",
        { "ABType", Record.abTestingInfo.GetValueOrDefault(QSystem.VideoOfferCampaign, DeltaDNAABTestMng.NoTest) },
        "UserVersion", "UserGolds", "UserCash", "PaidTimes", "Playing Minutes",
        { "MaxBattleID", Game.GetHighestMissionID() },
        PlayerValues.FirstGun, PlayerValues.SecondGun,
        { "GoldRewardValue", AdsManager.GoldPerVideo },
        { "BaseCashRewardValue", 0 },               // only videos of the mediation pay cash
        { "Mission2Trigger", GuiWatchVideo2.maxMissionIDToShowOffer },
    });
}
