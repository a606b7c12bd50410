namespace Morvane.Engine;

/// <summary>A sound that can be played. Frequent sounds have several takes, of which each play picks a random one.</summary>
public sealed class Sound
{
    internal sealed record Take(string Path, float Length);

    public string Path { get; }

    /// <summary>Length of the first take in seconds, at normal pitch.</summary>
    public float Length => Takes[0].Length;

    /// <summary>Whether it was made to loop seamlessly.</summary>
    public bool Loops { get; }

    internal IReadOnlyList<Take> Takes { get; }

    internal Sound(string path, bool loops, IReadOnlyList<Take> takes) => (Path, Loops, Takes) = (path, loops, takes);

    int lastTake = -1;

    /// <summary>A random take, but never the same one twice in a row, because players notice a repetition at once.</summary>
    internal Take ChooseTake()
    {
        int count = Takes.Count;
        lastTake = lastTake < 0 || count == 1 ? RandomSource.Named("sound").Next(0, count) : (lastTake + RandomSource.Named("sound").Next(1, count)) % count;
        return Takes[lastTake];
    }
}
