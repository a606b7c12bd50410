namespace Morvane.Engine;

/// <summary>A decoded take: left and right samples, interleaved, at the mixer's sample rate.</summary>
sealed record Samples(short[] Data)
{
    public int Frames => Data.Length / 2;
}
