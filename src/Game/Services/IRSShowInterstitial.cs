using Morvane.Engine;

namespace QProject;

/// <summary>The mediation's interstitials, which open by themselves.</summary>
public sealed class IRSShowInterstitial : Component
{
    public void LoadInterstitial() => Mediation.LoadInterstitial();

    public bool IsAdsAvailable() => Mediation.IsInterstitialReady;

    /// <summary>Returns false if none was ready.</summary>
    public bool ShowInterstitial() => IsAdsAvailable() && Mediation.ShowInterstitial();
}
