namespace LAdModule;

/// <summary>The kinds of videos. Each has a pool, from which it is shown.</summary>
public enum AdType
{
    Null = -1,
    /// <summary>Comes by itself between two screens.</summary>
    AD = 0,
    /// <summary>Pays whoever watches it to its end.</summary>
    Video = 1,
    Banner = 2,
}
