namespace Morvane.Engine;

/// <summary>A number drawn anew for each particle.</summary>
public readonly record struct Spread(float Low, float High)
{
    public float Middle => (Low + High) / 2;

    public float Pick(RandomSource random) => Low == High ? Low : random.Range(Low, High);
}
