using Morvane.Engine;

namespace QProject;

/// <summary>Asks the mediation, which stands between the game and those who sell advertising.</summary>
public sealed class IronSourceManager : Component
{
    public IRSShowRewardVideo irsShowRewardVideo;
    public IRSShowInterstitial irsShowInterstitial;

    /// <summary>The player allows advertising that is chosen by interest. It is told at the start.</summary>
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

    /// <summary>False when nothing was ready.</summary>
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

    /// <summary>Videos that pay need no call: the mediation always has the next one fetched.</summary>
    public void Fetch(AdsManager.MEDIATION_TYPE type)
    {
        if (type == AdsManager.MEDIATION_TYPE.INTERSTITIAL)
            irsShowInterstitial.LoadInterstitial();
    }
}
