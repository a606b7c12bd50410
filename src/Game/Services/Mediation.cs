using LAdModule;
using Morvane.Engine;

namespace QProject;

/// <summary>
/// Replaces an ad mediation, which gets ads from several networks. It provides the publisher's videos, so that a video is
/// offered exactly when one is ready, and no interstitials.
/// </summary>
public static class Mediation
{
    static readonly PerRun<Action?> rewarded = new(() => null);

    /// <summary>Raised when a video was watched to its end.</summary>
    public static event Action Rewarded { add => rewarded.Value += value; remove => rewarded.Value -= value; }

    public static bool IsRewardedVideoAvailable => LoaderManager.getReadyAd(AdType.Video) != null && !__InternalHelper.IsPlaying(AdType.Video);

    public static bool IsInterstitialReady => false;

    /// <summary>Receives the player's data for the ad networks, and only logs it.</summary>
    public static void Start(bool consent, string segment, bool isPaying, float paid) =>
        Trace.Event("mediation", $"consent={consent} segment={segment} paying={isPaying} paid={paid}");

    public static void ShowRewardedVideo() => Screens.videoPlayer.Play(
        LocalAdNetwork.GetTemplatePath(LoaderManager.getReadyAd(AdType.Video)!.mAdUnitID), static isWatched =>
        {
            if (isWatched)
                rewarded.Value?.Invoke();
        });

    public static void LoadInterstitial() => Trace.Event("mediation", $"interstitial=none");

    public static bool ShowInterstitial() => IsInterstitialReady;
}
