namespace Morvane.Engine;

/// <summary>
/// A named random number generator. All generators of a run derive from one seed.
/// Tests can queue values to be returned first.
/// </summary>
public sealed class RandomSource
{
    static readonly PerRun<Dictionary<string, RandomSource>> sources = new(() => []);
    static readonly PerRun<int> seed = new(() => Environment.TickCount);

    readonly Random random;
    readonly Queue<double> queuedValues = new();

    RandomSource(int seed) => random = new Random(seed);

    /// <summary>The default generator, for code that does not need a separate one.</summary>
    public static RandomSource Engine => Named("engine");

    /// <summary>Returns the generator with this name. Draws from it do not affect the numbers of other generators.</summary>
    public static RandomSource Named(string name)
    {
        if (!sources.Value.TryGetValue(name, out var source))
            sources.Value[name] = source = new RandomSource(GetStableHash(name) ^ seed.Value);
        return source;
    }

    /// <summary>Makes all draws of this run repeatable. Call it before the first draw.</summary>
    public static void SetSeed(int value) => (seed.Value, sources.Value) = (value, []);

    /// <summary>Queues values, each from 0 up to 1, that the next draws return instead of random ones.</summary>
    public void QueueValues(params ReadOnlySpan<double> values)
    {
        foreach (double value in values)
            queuedValues.Enqueue(value);
    }

    /// <summary>From 0 up to, but not including, 1.</summary>
    public double NextDouble() => queuedValues.TryDequeue(out double value) ? value : random.NextDouble();

    /// <summary>A whole number that is not negative.</summary>
    public int Next() => Next(0, int.MaxValue);

    /// <summary>
    /// An integer from the first bound (inclusive) to the second (exclusive); the first if the second is not greater.
    /// </summary>
    public int Next(int from, int to) => to <= from ? from : from + (int)(NextDouble() * ((long)to - from));

    /// <summary>A number between two bounds, both inclusive.</summary>
    public float Range(float from, float to) => Math.Clamp(from + (to - from) * (float)NextDouble(), Math.Min(from, to), Math.Max(from, to));

    // string.GetHashCode differs from one start of the program to the next.
    static int GetStableHash(string name)
    {
        int hash = 17;
        foreach (char character in name)
            hash = hash * 31 + character;
        return hash;
    }
}
