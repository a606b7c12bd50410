namespace LAdModule;

/// <summary>What became of the wish to show a video.</summary>
public enum AdStatus
{
    VIP = 0,
    /// <summary>Nothing is planned for this place.</summary>
    NO_ADVANCE = 1,
    RATE_SKIP = 2,
    NO_CONFIG = 3,
    NO_READY = 4,
    ERROR = 5,
    PLAYING = 6,
    PALY_TIMES_LIMIT = 7,
    READY = 8,
}
