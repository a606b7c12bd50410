namespace Morvane.Engine;

/// <summary>A range from which each particle gets a random number.</summary>
public readonly record struct Spread(float Low, float High)
{
    public float Middle => (Low + High) / 2;

    public float Pick(RandomSource random) => Low == High ? Low : random.Range(Low, High);
}
