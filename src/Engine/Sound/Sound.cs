namespace Morvane.Engine;

/// <summary>What can be played. Sounds that are heard often have several takes, of which each play chooses one by chance.</summary>
public sealed class Sound
{
    internal sealed record Take(string Path, float Length);

    public string Path { get; }

    /// <summary>Seconds at normal pitch, of the first take.</summary>
    public float Length => Takes[0].Length;

    /// <summary>Made to go round without a seam.</summary>
    public bool Loops { get; }

    internal IReadOnlyList<Take> Takes { get; }

    internal Sound(string path, bool loops, IReadOnlyList<Take> takes) => (Path, Loops, Takes) = (path, loops, takes);

    int last = -1;

    /// <summary>Any take but the last one: the ear notices a repetition at once.</summary>
    internal Take Choose()
    {
        int count = Takes.Count;
        last = last < 0 || count == 1 ? RandomSource.Named("sound").Next(0, count) : (last + RandomSource.Named("sound").Next(1, count)) % count;
        return Takes[last];
    }
}
