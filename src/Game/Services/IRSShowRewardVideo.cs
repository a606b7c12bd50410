using Morvane.Engine;

namespace QProject;

/// <summary>The mediation's rewarded videos.</summary>
public sealed class IRSShowRewardVideo : Component
{
    public void Init() => Mediation.Rewarded += RewardedVideoAdRewardedEvent;

    protected override void OnRemoved() => Mediation.Rewarded -= RewardedVideoAdRewardedEvent;

    public bool IsAdsAvailable() => Mediation.IsRewardedVideoAvailable;

    /// <summary>Returns false if none was ready.</summary>
    public bool ShowRewardedVideo()
    {
        if (!IsAdsAvailable())
            return false;
        Mediation.ShowRewardedVideo();
        Game.ShowGamePausedBox();
        return true;
    }

    void RewardedVideoAdRewardedEvent() => AdsManager.instance.OnVideoFinished(AdsManager.instance.GetState());
}
