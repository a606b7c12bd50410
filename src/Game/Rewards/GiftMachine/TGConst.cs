namespace QProject;

/// <summary>Constants of the gift machine.</summary>
public static partial class TGConst
{
    static readonly int[] timeToReSpin_normal = [120, 120, 300, 300, 600, 600, 1200], timeToReSpin_cheat = [30, 30, 30, 30, 30, 30, 30];

    /// <summary>Seconds until a free spin is refilled. The time increases with the number of free spins that were used.</summary>
    public static IReadOnlyList<int> timeToReSpin => Game.isUseCheat ? timeToReSpin_cheat : timeToReSpin_normal;

    /// <summary>Price of a spin in gold, by reel.</summary>
    public static IReadOnlyList<int> cost { get; } = [3, 3, 3];

    /// <summary>Maximum number of free spins, by reel.</summary>
    public static IReadOnlyList<int> maxFreeSpin { get; } = [1, 1, 1];

    /// <summary>Units per second.</summary>
    public const float maxSpeed = 2000;

    /// <summary>Minimum number of gifts that pass during a spin, and the exclusive maximum.</summary>
    public const int scrollMin = 22, scrollMax = 30;

    /// <summary>Number of gifts over which a reel slows down.</summary>
    public const int scrollLimit = 18;
}
