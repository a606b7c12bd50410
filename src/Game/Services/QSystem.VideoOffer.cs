using Morvane.Engine;

namespace QProject;

public sealed partial class QSystem
{
    internal const string VideoOfferCampaign = "WMVideoAdsOffer";

    /// <summary>Videos that were watched to their end in this run.</summary>
    [Runtime] public int adsWatchedCounter;

    /// <summary>Some players are never offered a video on the map.</summary>
    public void CheckingABTestVideoAdsOffer()
    {
        if (userData.abTestingInfo.GetValueOrDefault(VideoOfferCampaign) == "off")
            GuiWatchVideo2.isEnableGuiWatchVideoFromDeltaDNA = false;
    }

    public string GetStatusVideoAdsOfferFromDeltaDNA() => userData.abTestingInfo.GetValueOrDefault(VideoOfferCampaign, "default-on");
}
