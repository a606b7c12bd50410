namespace Morvane.Engine;

/// <summary>A range from which each particle gets a random number.</summary>
public readonly record struct RandomRange(float Low, float High)
{
    public float Midpoint => (Low + High) / 2;

    public float Pick(RandomSource random) => Low == High ? Low : random.Range(Low, High);
}
