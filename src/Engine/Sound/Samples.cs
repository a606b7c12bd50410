namespace Morvane.Engine;

/// <summary>A decoded take: left and right in turn, at the mixer's rate.</summary>
sealed record Samples(short[] Data)
{
    public int Frames => Data.Length / 2;
}
