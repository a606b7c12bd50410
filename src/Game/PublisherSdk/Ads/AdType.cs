namespace LAdModule;

/// <summary>The types of videos. Each has its own pool.</summary>
public enum AdType
{
    Null = -1,
    /// <summary>An interstitial, which starts by itself between two screens.</summary>
    AD = 0,
    /// <summary>A rewarded video, which pays if it is watched to its end.</summary>
    Video = 1,
    Banner = 2,
}
