namespace QProject;

/// <summary>The fixed numbers of the gift machine.</summary>
public static partial class TGConst
{
    static readonly int[] timeToReSpin_normal = [120, 120, 300, 300, 600, 600, 1200], timeToReSpin_cheat = [30, 30, 30, 30, 30, 30, 30];

    /// <summary>Seconds until a free spin comes back: the more of them were taken, the longer.</summary>
    public static IReadOnlyList<int> timeToReSpin => Game.isUseCheat ? timeToReSpin_cheat : timeToReSpin_normal;

    /// <summary>Gold for a spin, by reel.</summary>
    public static IReadOnlyList<int> cost { get; } = [3, 3, 3];

    /// <summary>The most free spins that each reel keeps.</summary>
    public static IReadOnlyList<int> maxFreeSpin { get; } = [1, 1, 1];

    /// <summary>Units a second.</summary>
    public const float maxSpeed = 2000;

    /// <summary>A reel runs for at least so many gifts, and for fewer than so many.</summary>
    public const int scrollMin = 22, scrollMax = 30;

    /// <summary>Over so many gifts it slows down.</summary>
    public const int scrollLimit = 18;
}
