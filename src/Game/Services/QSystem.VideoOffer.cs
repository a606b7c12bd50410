using Morvane.Engine;

namespace QProject;

public sealed partial class QSystem
{
    internal const string VideoOfferCampaign = "WMVideoAdsOffer";

    /// <summary>Number of videos that were watched to their end in this run.</summary>
    [Runtime] public int adsWatchedCounter;

    /// <summary>Disables the video offer on the map for one group of the A/B test.</summary>
    public void CheckingABTestVideoAdsOffer()
    {
        if (userData.abTestingInfo.GetValueOrDefault(VideoOfferCampaign) == "off")
            GuiWatchVideo2.isEnableGuiWatchVideoFromDeltaDNA = false;
    }

    public string GetStatusVideoAdsOfferFromDeltaDNA() => userData.abTestingInfo.GetValueOrDefault(VideoOfferCampaign, "default-on");
}
