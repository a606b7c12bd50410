namespace QProject;

/// <summary>The fixed numbers of the gift machine.</summary>
public static partial class TGConst
{
    /// <summary>The most free spins that each wheel keeps.</summary>
    public static IReadOnlyList<int> maxFreeSpin { get; } = [1, 1, 1];
}
