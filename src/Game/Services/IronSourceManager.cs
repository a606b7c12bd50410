using Morvane.Engine;

namespace QProject;

/// <summary>Connects the game with the ad mediation, which gets ads from several networks.</summary>
public sealed class IronSourceManager : Component
{
    public IRSShowRewardVideo irsShowRewardVideo;
    public IRSShowInterstitial irsShowInterstitial;

    /// <summary>Whether the player allows personalised ads. The mediation receives this when it starts.</summary>
    [Runtime] public bool isUserConsent;

    public void Init()
    {
        Mediation.Start(isUserConsent, "MorvaneSegment", !AdsManager.IsFreeUser(), Record.purchasedmoney);
        irsShowRewardVideo.Init();
    }

    /// <summary>Nothing can be shown without a network.</summary>
    public bool IsAdsAvailable(AdsManager.MEDIATION_TYPE type) => QSystem.HasInternetStatus() && type switch
    {
        AdsManager.MEDIATION_TYPE.REWARDED_VIDEO => irsShowRewardVideo.IsAdsAvailable(),
        AdsManager.MEDIATION_TYPE.INTERSTITIAL => irsShowInterstitial.IsAdsAvailable(),
        _ => false,
    };

    /// <summary>Returns false if nothing was ready.</summary>
    public bool Show(AdsManager.MEDIATION_TYPE type)
    {
        if (type == AdsManager.MEDIATION_TYPE.REWARDED_VIDEO)
            return irsShowRewardVideo.ShowRewardedVideo();
        if (type != AdsManager.MEDIATION_TYPE.INTERSTITIAL)
            return false;
        bool isShown = irsShowInterstitial.ShowInterstitial();
        irsShowInterstitial.LoadInterstitial();
        return isShown;
    }

    /// <summary>
    /// Preloads an interstitial. Rewarded videos need no call, because the mediation always preloads the next one.
    /// </summary>
    public void Fetch(AdsManager.MEDIATION_TYPE type)
    {
        if (type == AdsManager.MEDIATION_TYPE.INTERSTITIAL)
            irsShowInterstitial.LoadInterstitial();
    }
}
