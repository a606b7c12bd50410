using Morvane.Engine;

namespace QProject;

/// <summary>The mediation's advertising that comes by itself.</summary>
public sealed class IRSShowInterstitial : Component
{
    public void LoadInterstitial() => Mediation.LoadInterstitial();

    public bool IsAdsAvailable() => Mediation.IsInterstitialReady;

    /// <summary>False when none was ready.</summary>
    public bool ShowInterstitial() => IsAdsAvailable() && Mediation.ShowInterstitial();
}
